import { NameLabel } from "#core/common/NameLabel";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { colors } from "./colors";

/** A text may differ from its role wherever a screen needs it. */
export type TextProps = NodeProps & Fields<Label>;

const role =
	(look: Fields<Label>, Kind = Label) =>
	(props: TextProps) => <Kind {...look} {...props} />;

const gilt = ["#fff4cf", "#eec777"] as const;

/** Title of a whole screen. */
export const WindowTitle = role({
	font: "title",
	fontSize: 36,
	spacing: 4,
	color: gilt,
	shadow: 2,
});
export const PopupTitle = role({
	font: "title",
	fontSize: 34,
	spacing: 4,
	color: gilt,
	shadow: 2,
});
/** Title of a part of a screen. */
export const PartTitle = role({
	font: "title",
	fontSize: 26,
	color: colors.heading,
});
export const BodyText = role({ fontSize: 22, color: colors.body });
const inList = { fontSize: 20, color: colors.body };
export const ListText = role(inList);
/** The name of a player among such texts. */
export const ListName = role(inList, NameLabel);
/** What the player looks for: a name, a number. */
export const ValueText = role({ fontSize: 22, color: colors.title });
/** Names a value, or adds something of less weight. */
export const NoteText = role({ fontSize: 18, color: colors.quiet });
/** On a cell, with a dark edge. */
export const CountText = role({
	fontSize: 17,
	color: "#ffffff",
	outline: 2.5,
	align: "right",
});
const onPainting = {
	fontSize: 20,
	color: colors.onPainting,
	outline: 3,
};
/** On a painting. */
export const SceneText = role(onPainting);
/** The name of a player there. */
export const SceneName = role(onPainting, NameLabel);
