/** The shadow of something that lies this high above the ground. */
export const elevation = (height: number) => ({ elevation: height });
