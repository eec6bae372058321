import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import type { Element } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { messageName } from "#network/protocol/messageName";
import { closingOf } from "#sandbox/server/features/activities/activities";
import { allActivities } from "#sandbox/server/features/activities/schedule";
import {
	expOfLevel,
	gainExp,
	riseWithLord,
} from "#sandbox/server/features/generals/experience";
import { membersOf } from "#sandbox/server/features/generals/roster";
import { deliver } from "#sandbox/server/features/payments";
import { people } from "../../sandbox/content/people.json";
import type { LoneView } from "../../src/devViews";
import { loadPrefab } from "../../src/prefabs";
import { exchangeGoods } from "../../tools/test/otherGoods";
import { raiseCity } from "../../tools/test/raiseCity";
import type { TestGame } from "../../tools/test/TestGame";
import { OtherPlayer } from "./OtherPlayer";
import { openAlone, openingsOf, shownNodes } from "./openAlone";
import { workElsewhere } from "./otherWork";
import { spendDay } from "./spendDay";

const OPENING = 1250;
const FILLING = 500;
/** By then a window has learnt what others have done, of which no server tells. */
const PATIENCE = 65_000;
const DAY = 86_400_000;
/** Long enough that every activity is in another round. */
const ROUND = 7 * DAY;
/** Enough to pass a level that opens something. */
const LEVELS = 10;
/** Gold that lifts every sample role to another VIP level. */
const RECHARGE = 200_000;

const untilMidnight = () =>
	DAY - (clock.date.getHours() * 60 + clock.date.getMinutes() - 1) * 60_000;

/** Nobody loses them again; without orders, the server offers a gift some seconds later. */
const KEPT: readonly number[] = [
	Kind.ORDERS,
	Kind.PRESTIGE,
	Kind.GENERAL_SKIN,
	Kind.CITYFACADE,
	Kind.MAJESTY_HEAD,
];

/** What happens while the window is open. */
const EVENTS: Readonly<
	Record<string, (game: TestGame) => Promise<void> | void>
> = {
	gain: ({ role }) =>
		role.gain(
			{ type: Kind.COIN, num: 1_234_567 },
			{ type: Kind.GOLD, num: 4321 },
			{ type: Kind.FOOD, num: 76_543 },
			{ type: Kind.PRESTIGE, num: 321 },
			{ type: Kind.PURPLE_JADE, num: 7 },
			{ type: Kind.PEARL, num: 12 },
		),
	rise: ({ role }) => {
		deliver(role, { gold: RECHARGE });
		raiseCity(role, LEVELS);
		// The server would do it some seconds later.
		riseWithLord(role);
	},
	drill: ({ role }) => {
		for (const member of membersOf(role))
			gainExp(role, member, expOfLevel(member.level));
	},
	"work in other windows": ({ role }) => workElsewhere(role),
	"next midnight": (game) => game.skip(untilMidnight()),
	"next round": (game) => {
		exchangeGoods();
		return game.skip(ROUND + untilMidnight());
	},
	loss: ({ role }) => {
		for (const kind of Object.keys(role.warehouse).map(Number)) {
			const stacks = role.items(kind).map(([id, num]) => ({ id, num }));
			const lost = stacks.length ? stacks : [{ num: role.amount(kind) }];
			if (!KEPT.includes(kind))
				role.pay(...lost.map((some) => ({ type: kind, ...some })));
		}
	},
	"end of all activities": ({ role }) =>
		role.sendAll(
			[...allActivities.keys()]
				// Its sample shows the festival also when there is none.
				.filter((type) => type !== ACTIVITY_TYPE.FESTIVAL)
				.map(closingOf),
		),
};

/** Their samples choose or do something anew at each opening, or what they show goes on by itself, so that a fresh window is about something else. */
const RENEWED: readonly string[] = [
	"ANCIENT_CITY_ONEKEY_REWARD",
	"APPOINT_TEN",
	"BATTLE_GROUP_VIEW",
	"BORROW_ARROW_EXCHANGE_VIEW",
	"CHILD_PURPLE_DIG_VIEW",
	"COLORFUL_ACTIVITY_VIEW.lanterns",
	"COLORFUL_ACTIVITY_VIEW.sacrifice",
	"COLORFUL_ACTIVITY_VIEW.wheel",
	"COMPETITION_VIEW",
	"GENERAL_RAPID_DRILL_VIEW",
	"GENERAL_SOLDIER_RESET_VIEW.rebuilt",
	"TAVERN_VIEW.talk",
	"TOURNAMENT_VIEW",
	"tab76",
	"tab76.atSea",
];

/** What it shows is over within the minute that another player is given. */
const BRIEF = "CROSSBATTLE_FIGHT_VIEW.formation";
/** They are shown before a role has entered, so nothing can happen to it meanwhile. */
const BEFORE_PLAY: readonly string[] = [
	"CHOOSE_ACCOUNT_VIEW",
	"LOADING_RES_UI",
	"LOGIN_BY_ONE_KEY_VIEW",
	"NEW_ROLE_VIEW",
];
/** It tells of the rise that has opened it, not of a later one. */
const ONE_RISE: readonly string[] = ["VIP_UPGRADE"];

/** The fragments with which the player pays for others: a new window picks those that he has most of. */
const CHOICE = /MilitaryBook_Exchange\/.*\/cost\//;
/** What moves by itself: countdowns, what shows only for a moment, what whole countries have given, what others have grabbed of a red bag, the reports of a fight that goes on, and the own place in a ranking and on the map of an area, which is as old as those of others, or as the season's record that names its rewards. */
const FREE =
	/time|count_?down|\/cd|\/(banner|scene_name)\b|\/countries\/.*total|RedBagPopUI\/.*\/left$|knight_fight_ui\/body\/reports\/|rank_ui\/bg\/own\/|tournament_ui\/rewards\/bg\/rank$|\/30\/body\/(side\/detail_group|board)\/.*value|AreaCity\/bg\/infoLayout\/level\//i;
/** The letter that the player reads: an open mail box keeps it, and a new one opens the latest. */
const LETTER =
	/all_mail_ui\/screen\/body\/(detail|list\/.*\/(d604|read_bg|read_status|bg|msg))\b/;
/** Windows of a day's deeds: at midnight they are loaded anew, with the other people in them. */
const DAILY = /RANK_|CROSSBATTLE_FIGHT/;
/** Attributes and counts that the server adds up when a window opens. */
const ADDED_UP =
	/GeneralAttrSourcePopUI\/bg\/body\/sources\/|\/stage\/attributes\/|CollectionGeneralUI\/bg\/details\/value|daily_activity_ui\/.*\/ancient\/tip/;
const movesByItself = (path: string) =>
	[FREE, LETTER, CHOICE, ADDED_UP].some((free) => free.test(path));
const NAMES = people.map(({ name }) => name);
const CLOCKS = /\d+:\d\d(:\d\d)?|\d+\s*(天|小时|时|分钟|分|秒)/g;

/** Keeps a view open while things happen, and returns where it then differs from the same view opened anew. */
export async function staleWindows(
	game: TestGame,
	view: LoneView,
): Promise<string[]> {
	if (isRenewed(view)) return [];
	const window = await KeptWindow.open(game, view);
	for (const [event, happen] of Object.entries(EVENTS))
		await window.compare(event, happen);
	return window.faults;
}

/** The same while another player does all that can be done with what the view shows. */
export async function overtakenWindows(
	game: TestGame,
	view: LoneView,
): Promise<string[]> {
	if (isRenewed(view) || view.name === BRIEF) return [];
	const other = new OtherPlayer(game);
	const window = await KeptWindow.open(game, view, other);
	await other.act((deed) =>
		window.compare(`${messageName(deed)} of another player`, () =>
			game.pass(PATIENCE),
		),
	);
	return window.faults;
}

const isRenewed = ({ name }: LoneView): boolean =>
	[...RENEWED, ...BEFORE_PLAY, ...ONE_RISE].includes(name);

/** A view that stays open while something happens. */
class KeptWindow {
	/** Where it has grown old. */
	readonly faults: string[] = [];
	/** Opens it as it was opened first: its sample may choose something else by now, but also opens panels in it. */
	private again: LoneView | undefined;
	/** What differs at every opening says nothing. */
	private restless: readonly string[] = [];
	private readonly isDaily: boolean;

	private constructor(
		private readonly game: TestGame,
		private readonly view: LoneView,
		private readonly prefab: Element | undefined,
	) {
		this.isDaily = DAILY.test(view.name);
	}

	static async open(
		game: TestGame,
		view: LoneView,
		other?: OtherPlayer,
	): Promise<KeptWindow> {
		const window = new KeptWindow(game, view, await loadPrefab(view.prefab));
		if (window.isDaily) spendDay(game.role);
		const open = () => window.openAnew();
		const openings = await openingsOf(
			view,
			() => other?.follow(open) ?? open(),
		);
		const again = () => {
			for (const opening of openings) app.ui.show<string>(...opening);
		};
		if (openings.length) window.again = { ...view, open: again };
		const first = window.look();
		await window.openAnew();
		window.restless = differing(first, window.look());
		return window;
	}

	/** Lets something happen, and notes what the window then shows other than a new one. */
	async compare(
		event: string,
		happen: (game: TestGame) => Promise<void> | void,
	): Promise<void> {
		const { game, again, restless } = this;
		const isMidnight = event === "next midnight";
		if (isMidnight && !this.isDaily) return;
		const before = this.look();
		await happen(game);
		await game.pass(OPENING);
		const kept = this.look();
		await this.openAnew();
		const fresh = this.look();
		// It has closed by itself, or can't be opened any more.
		if (!kept.size || !fresh.size) return;
		let old = differing(kept, fresh);
		if (old.length && again) {
			await this.openAnew(again);
			const other = this.look();
			if (!other.size) return;
			old = old.filter((place) => kept.get(place) !== other.get(place));
		}
		const others = peopleIn(kept, fresh);
		const isFree = (place: string) =>
			others.some((row) => place.startsWith(row)) &&
			!(isMidnight && kept.get(place) === before.get(place));
		for (const place of old)
			if (!restless.includes(place) && !isFree(place))
				this.faults.push(
					`after the ${event}, ${place} shows ${kept.get(place)}, not ${fresh.get(place)}`,
				);
	}

	private look(): Shown {
		return shownIn(this.game, this.prefab);
	}

	private async openAnew(view = this.view): Promise<void> {
		await openAlone(this.game, view);
		await this.game.pass(OPENING);
		// Long lists and maps are filled over many frames.
		for (let size = -1; size !== this.look().size; ) {
			size = this.look().size;
			await this.game.pass(FILLING);
		}
	}
}

export type Shown = ReadonlyMap<string, string>;

const differing = (a: Shown, b: Shown): string[] =>
	[...new Set([...a.keys(), ...b.keys()])].filter(
		(place) => a.get(place) !== b.get(place),
	);

/** Rows about other people, who go on by themselves. */
const peopleIn = (...all: readonly Shown[]): string[] =>
	all.flatMap((shown) =>
		[...shown]
			.filter(([, one]) => NAMES.some((name) => one.includes(name)))
			.map(
				([place]) =>
					/^.*?\/listItem\d+(?=\/)|^.*\/\w+\d+(?=\/)/.exec(place)?.[0] ??
					place.replace(/(\/[^/]*){2}$/, ""),
			),
	);

/** Texts, pictures and buttons of the view, by their places. */
export function shownIn(
	{ screen }: TestGame,
	prefab: Element | undefined,
): Shown {
	const shown = new Map<string, string>();
	const add = (node: SceneNode) => {
		if (!node.active) return;
		const text = node.get(Label)?.text ?? node.get(RichText)?.text;
		const sprite = node.get(Sprite);
		const button = node.get(Button);
		const parts = [
			text?.replace(CLOCKS, "#"),
			sprite && `${sprite.path}${sprite.grey ? " grey" : ""}`,
			button && (button.interactable ? "on" : "off"),
		].filter((part) => part);
		if (parts.length && !movesByItself(node.path))
			shown.set(placeOf(node, shown), parts.join(" "));
		for (const child of node.nodes) add(child);
	};
	const root = shownNodes(screen.scene).find(({ source }) => source === prefab);
	if (root) add(root);
	return shown;
}

/** Its path, counted where several have the same. */
function placeOf(node: SceneNode, taken: ReadonlyMap<string, string>): string {
	const path = node.path.replace(/^.*UIRoot\/\w+\//, "");
	if (!taken.has(path)) return path;
	for (let n = 2; ; n++)
		if (!taken.has(`${path} (${n})`)) return `${path} (${n})`;
}
