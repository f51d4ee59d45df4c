/** Foods that no set of pictures has, in its manner: drawings of 32 × 32. */
const food = (body: string) => ({ body });

export const almond = food(
  '<path fill="#D39A5C" d="M16 3c5 5 9 11 9 17a9 9 0 0 1-18 0c0-6 4-12 9-17"/><path fill="none" stroke="#A86F37" stroke-width="1.3" stroke-linecap="round" d="M16 8v17M11.5 14c-1 3-1 6 0 9m9-9c1 3 1 6 0 9"/>',
);
export const walnut = food(
  '<circle cx="16" cy="16" r="13" fill="#C28B52"/><path fill="none" stroke="#8F5F30" stroke-width="1.5" stroke-linecap="round" d="M16 4c-2 4 2 8 0 12s2 8 0 12M8 9c3 1 3 4 1 6s0 5 3 6m12-12c-3 1-3 4-1 6s0 5-3 6"/>',
);
export const pumpkin = food(
  '<path fill="#5C9E31" d="M15 9c0-3 1-5 4-6l1.5 2c-1.5.800-2 2-2 4z"/><ellipse cx="8.5" cy="19" rx="6.5" ry="9" fill="#F2792B"/><ellipse cx="23.5" cy="19" rx="6.5" ry="9" fill="#F2792B"/><ellipse cx="12.5" cy="19" rx="5.5" ry="10" fill="#FF8F3F"/><ellipse cx="19.5" cy="19" rx="5.5" ry="10" fill="#FF8F3F"/><ellipse cx="16" cy="19" rx="4" ry="10.5" fill="#FFA65E"/>',
);
export const tofu = food(
  '<path fill="#FFFDF5" d="M4 12 16 6l12 6-12 6z"/><path fill="#F3EBD3" d="m4 12 12 6v10L4 22z"/><path fill="#E6DAB8" d="m28 12-12 6v10l12-6z"/><path fill="#7FBF4D" d="m14 10 2.5-1 1 1-2.5 1zm5 2 2-1 1 1-2 1z"/>',
);
export const driedTofu = food(
  '<path fill="#D9A566" d="M4 12 16 6l12 6-12 6z"/><path fill="#B97F41" d="m4 12 12 6v9L4 21z"/><path fill="#9C6730" d="m28 12-12 6v9l12-6z"/><path fill="none" stroke="#B97F41" stroke-width="1.2" d="m8 10 12 6m-8-8 12 6"/>',
);
export const tofuSkin = food(
  '<g fill="none" stroke-linecap="round" stroke-width="5"><path stroke="#EBC56A" d="M7 26 17 5"/><path stroke="#F5D584" d="m14 27 6-22"/><path stroke="#E0B455" d="m22 27 3-20"/></g>',
);
export const seaweed = food(
  '<path fill="#1F5B43" d="M6 5c3-2 5 1 8 0s5-2 8 0 3 1 5 1v21c-3 2-5-1-8 0s-5 2-8 0-3-1-5-1z"/><path fill="none" stroke="#3C8766" stroke-width="1.5" stroke-linecap="round" d="M10 10c3-1 4 1 7 0s4-1 6 0M10 16c3-1 4 1 7 0s4-1 6 0M10 22c3-1 4 1 7 0s4-1 6 0"/>',
);
export const yam = food(
  '<path fill="none" stroke="#C99A63" stroke-width="8" stroke-linecap="round" d="M8 25C14 21 19 15 24 7"/><path fill="#8E6435" d="M9 21h1.5v1.5H9zm5-3h1.5v1.5H14zm3-5h1.5v1.5H17zm5 1h1.5v1.5H22zm0-6h1.5v1.5H22zm-9 15h1.5v1.5H13z"/>',
);
export const taro = food(
  '<path fill="#8A6242" d="M16 4c7 0 11 6 11 13s-4 11-11 11S5 24 5 17 9 4 16 4"/><ellipse cx="16" cy="19" rx="8" ry="6.5" fill="#EFE3F2"/><path fill="#B48BC4" d="M12 17h1.5v1.5H12zm4 4h1.5v1.5H16zm4-3h1.5v1.5H20zm-3-2.5h1.5V17H17zM13 21h1.5v1.5H13z"/><path fill="none" stroke="#6B4A2F" stroke-width="1.3" d="M9 9c4 1 10 1 14 0"/>',
);
