import type { CostInfoData } from "./CostInfoData";
import { withoutExtension } from "./withoutExtension";

const ICON = 30;

/** The icon of the goods, as rich text. */
export const goodsIcon = (
	{ icon }: Pick<CostInfoData, "icon">,
	size = ICON,
): string => {
	// Rich text takes a picture's name without its extension.
	const name = withoutExtension(icon);
	return name ? `<img src="${name}" width=${size} height=${size}/>` : "";
};

/** A text about the goods behind their icon, as rich text; usually their name and amount. */
export const goodsText = (info: CostInfoData, text = info.desc): string =>
	goodsIcon(info) + text;
