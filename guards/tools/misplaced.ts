import { CommonHeadView } from "#core/common/CommonHeadView";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Button } from "#engine/Button";
import { common } from "#engine/boxes";
import { Clip } from "#engine/Clip";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import type { TestGame } from "../../tools/test/TestGame";
import { shownNodes } from "./openAlone";

/** Boxes may touch so far without hiding anything. */
const RIM = 3;
const LARGE = 600;

/** From centre to centre, the two buttons at the foot of a pop-up are so far apart. */
const APART = { least: 220, most: 300 };
/** Making up for missed days stands where other pop-ups confirm, signing in beside it. */
const OTHER_ORDER = new Set(["btn_signin"]);

/** What a view has elsewhere than all others, or where the player can't see it. */
export function misplaced(game: TestGame, view?: SceneNode): string[] {
	const nodes = shownNodes(game.screen.scene);
	return [
		...confirmingOnTheRight(nodes).map(
			({ path }) =>
				`${path} confirms on the right: use a ConfirmRow or a ConfirmSide`,
		),
		...(showsSilverFirst(nodes) ? ["silver stands before gold"] : []),
		...underChatButton(game, view).map(
			({ path }) => `${path} lies below the chat button`,
		),
	];
}

/** Buttons of pop-ups that go on, but stand on the right of another one: players who chose nothing confirm on the left. */
function confirmingOnTheRight(nodes: readonly SceneNode[]): SceneNode[] {
	const buttons = nodes
		.filter((node) => node.getAbove(PopView))
		.flatMap((node) => node.get(PushButton) ?? [])
		.map(({ node, kind }) => ({ node, kind, ...placeOf(node) }));
	return buttons
		.filter(({ node, kind, x, y }) => {
			const row = buttons.filter(
				(other) => Math.abs(other.y - y) < 1 && other.node.width === node.width,
			);
			const other = row.find((one) => one.kind === "patina" && one.x < x);
			return (
				row.length === 2 &&
				kind !== "patina" &&
				!OTHER_ORDER.has(node.label) &&
				other &&
				x - other.x >= APART.least &&
				x - other.x <= APART.most
			);
		})
		.map(({ node }) => node);
}

/** Whether a head bar has the role's silver on the left of its gold. */
function showsSilverFirst(nodes: readonly SceneNode[]): boolean {
	const icons = nodes
		.filter((node) => node.getAbove(CommonHeadView))
		.map((node) => node.get(Sprite)?.path);
	const [gold = 0, silver = 0] = [Kind.GOLD, Kind.COIN].map((kind) =>
		icons.indexOf(`images/common/icon/res_${kind}`),
	);
	return silver >= 0 && silver < gold;
}

/** What players read or tap in a view, but the floating chat button hides. A map can be moved. */
function underChatButton({ screen }: TestGame, view?: SceneNode): SceneNode[] {
	const button = screen.scene.search("chatBtn");
	if (!view || !button?.activeInTree) return [];
	const box = button.boxInWorld();
	return shownNodes(view)
		.filter((node) => {
			const says = node.get(Label)?.text || node.get(RichText)?.text;
			// What fills the screen can be tapped beside it.
			const isTapped =
				node.width < LARGE && (node.get(Button) ?? node.get(PushButton));
			return says || isTapped;
		})
		.filter((node) => {
			const list = node.getAbove(Clip)?.node.boxInWorld() ?? box;
			const seen = common(node.boxInWorld(), list);
			const hidden = seen && common(seen, box);
			return (
				!node.getAbove(ScaleDrag) &&
				hidden &&
				Math.min(hidden.width, hidden.height) > RIM
			);
		});
}

function placeOf(node: SceneNode): { x: number; y: number } {
	const { x, y } = node.toWorld({ x: 0, y: 0 });
	return { x, y };
}
