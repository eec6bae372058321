import { HyperTextItem } from "#core/common/HyperTextItem";
import { ToastPlace } from "#core/common/ToastPlace";
import { TopLanternBar } from "#core/common/TopLanternBar";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import type { UIManager } from "#core/manager/UIManager";
import { ScaleDrag } from "#core/view/ScaleDrag";
import type { ViewBase } from "#core/view/ViewBase";
import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { common, middleOf } from "#engine/boxes";
import type { SceneNode } from "#engine/SceneNode";
import { TouchRouter } from "#engine/TouchRouter";
import { notches } from "./notches";
import type { Shelf } from "./toastPlaces";
import { BATTLES, VIEWS_WITH_FREE_TOP } from "./viewRules";

/** From toasts to the edge of the screen, and to whatever they stand beside. */
const GAP = 4;
const LEAST_SHELF = 300;
/** News this close to the upper edge of the screen take room from the toasts there. */
const NEWS_AT_EDGE = 40;
/** Where news may lie: in a head bar, in front of its goods. */
const IN_HEAD = { left: 478, top: 16, bottom: null, width: 306 };
/** Below the round of a battle, between both sides' books: in the middle, however wide the screen is. */
const BELOW_ROUND = { top: 84, bottom: null, width: 286 };
/** Beside the medals of the city, below the panel of the season map, or above the chat. */
const ON_HUD = [
	{ left: 350, top: 66, bottom: null, width: 384 },
	{ left: 252, top: 148, bottom: null, width: 712 },
	{ left: 356, top: null, bottom: 76, width: 384 },
];
/** What toasts leave at the left and the right: the chat button and those of a battle, or the titles of a formation. */
const BELOW_ARMIES = { left: 80, right: 388 };
const ABOVE_FORMATION = { left: 463, right: 463 };
/** As high as a toast of two lines. */
const TWO_LINES = 64;
/** A pop-up's edge, which toasts may cover. */
const POPUP_RIM = 20;
/** A button higher than this can be tapped beside the news. */
const LARGE = 200;

/** A part of the upper or the lower edge. */
interface Room {
	readonly left: number;
	readonly right: number;
	/** How far toasts may reach into the screen. */
	readonly height?: number;
}

/** Decides where toasts and news stand at the edges of the screen, so that they cover neither each other nor what the player needs. */
export class EdgePlaces {
	constructor(private readonly ui: UIManager) {}

	/** Over a HUD, toasts stand below its numbers and goals, in a battle below the armies, and elsewhere at the upper edge. */
	shelfFor(toasts: readonly SceneNode[]): Shelf {
		if (this.battle) return this.along("up", this.between(BELOW_ARMIES));
		const place = ToastPlace.current;
		if (!place || this.ui.isHudCovered())
			return this.along("down", this.besideNews(toasts, this.upperRoom));
		if (!this.ui.isGroundFree()) return this.along("up", this.belowPopUp);
		const { width, height } = this.screen;
		const box = place.node.boxInWorld();
		return {
			x: box.x + (box.width - width) / 2,
			y: box.y - height / 2,
			width: place.room,
			height: box.height,
			isOpen: true,
			grows: "up",
		};
	}

	/** Takes away what these toasts stand on, until they have gone: the lines of a HUD's chat, or news. */
	clearFor(toasts: readonly SceneNode[]): void {
		ToastPlace.clearFor(toasts);
		const { news } = this;
		const box = news?.bar.boxInWorld();
		if (!box) return;
		news?.wait(toasts.some((toast) => common(toast.boxInWorld(), box)));
	}

	/** Puts the bar of the news where it lies on nothing that can be tapped. */
	readonly placeNews = (bar: SceneNode): void => {
		for (const { left, width, ...place } of this.newsPlaces) {
			bar.resize(width, bar.height);
			bar.ensure(Align).setFields({ left: left + notches().left, ...place });
			if (!coversButton(bar)) return;
		}
	};

	private get newsPlaces(): readonly (typeof ON_HUD)[number][] {
		const { battle } = this;
		const notch = notches().left;
		if (battle && !this.ui.hasOpenedSince(battle.node.zIndex)) {
			const left = (this.screen.width - BELOW_ROUND.width) / 2 - notch;
			return [{ ...BELOW_ROUND, left }];
		}
		if (ToastPlace.current && this.ui.isGroundFree()) return ON_HUD;
		const room = this.upperRoom;
		const last = room.right - IN_HEAD.width - notch;
		const left = Math.min(IN_HEAD.left, last);
		const hasRoom = left + notch >= room.left;
		return hasRoom ? [{ ...IN_HEAD, left }, ...ON_HUD] : ON_HUD;
	}

	/** Rows that grow away from the upper or the lower edge. */
	private along(grows: Shelf["grows"], { left, right, height }: Room): Shelf {
		const { screen } = this;
		const edge = screen.height / 2 - GAP;
		return {
			x: (left + right - screen.width) / 2,
			y: grows === "down" ? edge : -edge,
			width: right - left,
			height,
			grows,
		};
	}

	private get screen(): { width: number; height: number } {
		return this.ui.getTypeNode(ViewEnum.TIPS) ?? { width: 0, height: 0 };
	}

	private get battle(): ViewBase | undefined {
		return BATTLES.map((id) => this.ui.getView(id)).find(Boolean);
	}

	private get news(): TopLanternBar | undefined {
		const view = this.ui.getView(V.TOP_LANTERN_BAR_UI);
		return view instanceof TopLanternBar ? view : undefined;
	}

	private between({ left, right }: typeof BELOW_ARMIES): Room {
		const notch = notches();
		return {
			left: left + notch.left,
			right: this.screen.width - right - notch.right,
			height: TWO_LINES,
		};
	}

	private get belowPopUp(): Room {
		const popUp = this.ui.pop?.nodes.at(-1)?.getBelow(PopupFrame);
		const height = popUp ? popUp.node.boxInWorld().y + POPUP_RIM : undefined;
		return { left: 0, right: this.screen.width, height };
	}

	/** The whole upper edge, or what a window's head leaves between its title, or the chat button beside it, and its goods. */
	private get upperRoom(): Room {
		const { width } = this.screen;
		const window = this.ui.headedWindow;
		const head = window?.search("common_head_ui");
		if (!head) {
			const isFormation = VIEWS_WITH_FREE_TOP.some((id) => this.ui.getView(id));
			return isFormation
				? this.between(ABOVE_FORMATION)
				: { left: 0, right: width };
		}
		const chat = this.ui.getTypeNode(ViewEnum.CHAT)?.find("chatBtn");
		const first = chat?.activeInTree ? chat : head.need("title");
		const { x, width: taken } = first.boxInWorld();
		const left = x + taken + GAP;
		const goods = window?.search("resources") ?? head.need("item_layout");
		const end = goods.nodes.length ? goods.boxInWorld().x - GAP : width - left;
		return { left, right: end, height: head.height };
	}

	/** The larger part that news at the upper edge leave free, if it is wide enough for the toasts; otherwise the news wait. */
	private besideNews(toasts: readonly SceneNode[], room: Room): Room {
		const bar = this.news?.bar;
		if (!bar?.activeInTree) return room;
		const { x, y, width, height } = bar.boxInWorld();
		if (y + height < this.screen.height - NEWS_AT_EDGE) return room;
		const before = { ...room, right: x - GAP };
		const after = { ...room, left: x + width + GAP };
		const part = widthOf(before) > widthOf(after) ? before : after;
		const widths = toasts.map(
			(toast) => toast.getBelow(HyperTextItem)?.leastWidth(room.height) ?? 0,
		);
		return widthOf(part) < Math.max(LEAST_SHELF, ...widths) ? room : part;
	}
}

const widthOf = ({ left, right }: Room) => right - left;

/** What lies on a map may be covered: the player can drag it from below the bar. */
function coversButton(bar: SceneNode): boolean {
	let scene = bar;
	while (scene.parentNode) scene = scene.parentNode;
	const touches = new TouchRouter(scene);
	const box = bar.boxInWorld();
	return scene.all(Button).some(({ node }) => {
		if (!node.activeInTree || node.height > LARGE) return false;
		const shared = common(box, node.boxInWorld());
		const path = shared ? touches.pathAt(middleOf(shared)) : [];
		const map = node.getAbove(ScaleDrag)?.map;
		return path.includes(node) && !(map && path.includes(map));
	});
}
