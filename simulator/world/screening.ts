/** What the server advises people of 55 to 59 to have looked at. */
export const ageGroupScreening = {
  type: 'age_group_screening',
  name: '疾病筛查',
  controls: [
    {
      id: 'specified',
      items: [
        { id: 'high_bp', name: '高血压' },
        { id: 'CKD', name: '慢性肾脏病' },
      ],
      health_info: [{ term_ref: 'diseases:high_bp:diagnosed', name: '高血压' }],
    },
    {
      id: 'all',
      items: [
        { id: 'diabetes', name: '糖尿病' },
        { id: 'CHD', name: '心脏病' },
      ],
    },
  ],
};
