/** A gain as "+12", or a share as "+1.5%". */
export const gainText = (value: number, isShare = false): string =>
	isShare ? `+${Number((100 * value).toFixed(2))}%` : `+${value}`;
