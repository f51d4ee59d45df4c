/** A drawing of 32 × 32: the icons that we use know only glasses of whisky. */
export const waterGlass = {
  body: `<path fill="#dff1ff" d="M6 3h20l-2.2 24.200A3 3 0 0 1 20.800 30h-9.600a3 3 0 0 1-3-2.800z"/>
<path fill="#4fb3f6" d="M6.900 12.500c3-1.800 6-1.800 9.100 0s6.100 1.800 9.100 0L23.700 27a3 3 0 0 1-3 2.600h-9.400a3 3 0 0 1-3-2.600z"/>
<path fill="#8fd0fb" d="M6.900 12.500c3-1.800 6-1.800 9.100 0s6.100 1.800 9.100 0l-.2 2.300c-3 1.600-5.900 1.500-8.900-.2s-5.900-1.800-8.900-.2z"/>
<path fill="#fff" fill-opacity=".75" d="M9.500 6h2.400l1 19.500h-1.700z"/>`,
};
