import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { Asked } from "#network/Asked";
import { ByteBuffer } from "#network/ByteBuffer";
import { Connection, type MessageId } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { SentRequest } from "#network/Requests";
import type { Handler } from "#sandbox/server/Feature";
import { isQuery } from "#sandbox/server/promises";
import { Goods } from "#utils/Goods";
import type { TestGame } from "./TestGame";

/** What may differ after a new log-in, by its path. */
const FREE: readonly RegExp[] = [
	// The chat shows what was said since the log-in.
	/^chatMgr\b/,
	// Shown once after each log-in.
	/^(patFace|vipButler|vipUpflag|vipFrom|child\.isCityGuideDue)\b/,
	// Leaving the window ends an exploration, and the next one asks for the day's counts.
	/^ancientCity\.(enterData|hasLost|isUnderWay|mode|sceneData|npc|player)\b/,
	// Counted from frame to frame.
	/^newWorld\.autoFight\.(steppedAt|frames)\b/,
	// Where the army was last sent, and that it has entered the city there.
	/^newWorld\.(autoFight\.targetCityId|isEneterCity)\b/,
	// What draws have brought since the log-in, for the player to read.
	/^activity\.sevenStarBox\.rewardHintsList\b/,
	// A new name comes with the log-in behind it.
	/^(accName|account\.acc_name(_len)?|hasFreeChangeName|modifyAccountNameCost)$/,
	// A quiet server tells it once for each connection.
	/^marketInfo$/,
	// What the player has looked at since the log-in.
	/^mail\.isHasNewMail$/,
	// The player's own choices.
	/^(tipSetting|assistant\.limitIdMap|confidant\.searches\.autoCache|knightTower\.choice)\b/,
	/^(ancientCity\.curCityId|appoint\.familyKey|child\.(curPos|children\.\d+\.blessing)|militaryBook\.chooseBookId|formation\.selectId|competition\.(zone|fpType|round\w*)|equipment\.exchangeFlag|master\.isLock(Friend|Children)|challenge\.currentChallengeType|supremacy\.curChooseState|newTask\.isShow|general\.selGeneralId)$/,
	// Windows that show the day's counts, the stage or progress towards seals ask for them first.
	/^(vitailtyInfo|assistant\.dailyInfo|dailyActivity\.info|general\.stage)\b|^general\.sealsData\.medalInfo\.\d+\.(count|pos)$/,
	// The tavern opens with its record.
	/^tavern\.talkCount$/,
	// The client picks at random what a visiting general says.
	/^tavern\.npcInfoMap\.\d+:2\.talkDesc$/,
	// The automatic voyage is tried once after each log-in.
	/^seaTradeInfo\.(mayStart|isAutomatic)$/,
	// Made when it is first read.
	/^(assistant\.entries|equipment\.drops)\b|^child\.children\.\d+\.series$/,
	// What the last draw or level-up has brought, for the window that shows it.
	/^(appoint\.items|mainCity\.cityLvlUpInfo)\b/,
	// What a talk or gift has just brought; the person's own record clears it when she is shown again.
	/^confidant\.npcInfoMap\.\d+\.(expAdd|upData|isUpHappylv|talkDesc)\b/,
	// Whom the role has attacked last, for the server's answer and the report.
	/^(challenge\.dare(Pos|dType)|world\.obstacle|knightTower\.lastLoss)$/,
	// The battle that is about to be shown, and its pictures.
	/^battle\b/,
	// The hunt that is being played.
	/^hunting\.(arrowVal|animals)\b/,
	// The map on which the player is, and its foes.
	/^campaign\.(entries|map|maps|cur\w+|cleared)\b|^charInfo\.current_instance_id$/,
	// What other people do is told while a window shows it.
	/^(challenge\.courses\.\d+\.(players\w*|bets)|sacrifice\.countryRankMap|competition\.(leaves|msg|config)|newWorld\.(marches|cityPlayers|battleStatusMap)|crossBattle\.msg)\b/,
	// Counted only while a window shows it.
	/^countdowns\.tournament_cd_key$/,
	// Their windows ask for them when they open.
	/^(crossBattle\.(battleID|progress|teams)|general\.usedDrillSlots|crops\.(technologies|autoJoinSetting)|competition\.(points|fightPair)|sacrifice\.ranking|backActivityEventInfo\.backEvent|master\.master\w+List|towerTierCount)\b/,
	// So does the panel that counts the fights won against the rebels.
	new RegExp(`^activity\\.statuses\\.${ACTIVITY_TYPE.SUPPRESS}\\.`),
	// The city asks for them when it opens.
	/^crossBattle\.(team|members)\b/,
	// A log-in ends the team, and others join it meanwhile.
	/^knightTower\.(left|team\w+|\w+Soldiers|endsAt|selfTeamMemberInfo)\b/,
	// When something was last asked for.
	/(\.askedAt|^activity\.helpTime)$/,
	// How many rebuilds were free when the roster came.
	/^general\.freeRebuilds$/,
	// Horses grow by the second, and the window counts on.
	/^stable\.byBlood\.\d+\.exp$/,
	// "amounts" has the goods as the game reads them.
	/^material\.resource\.\d+$/,
	// The role has members of its own for most of its record.
	/^prestige$|^charInfo\.(?!city_defense|current_instance|navy|warehouse|used_warehouse)/,
	// The server counts on; the window that reads it asks first.
	/^(activity\.decompose\.consumeNum|prestigeInfo\.(exp|point))$/,
	// `merit` has what the player sees.
	/^charInfo\.city_defense_battle_credit$/,
	// The training window asks for the offered trainings whenever it opens.
	/^child\.children\.\d+\.project\b/,
	// Summed up some frames after a change; the server's total is compared elsewhere.
	/^(general\.(fightForceAttrs|generalForceMap)|force|militaryBook\.force(Value|Rate))\b/,
	// Of an activity's end only those hear who know of its beginning.
	/^activity\.days\.\d+$/,
	// Waits for the next handful of bags.
	/^activity\.redBags\.status$/,
];

/** Moments and spans: they may differ by the time that has passed. */
const TIMES =
	/(time|[sS]At|seconds?|stamp|since|count_?down|due|endsAt|expiresAt|cd|cdTime|(schedule|timeList)\.\d+)$/i;
/** They may have changed nothing, but would do so later: a gift code leads contests on, and there may be letters to delete by then. */
const DEEDS: readonly number[] = [
	P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY,
	P.C_2_S_DEL_ALLMAIL,
];
/** Marks what the next window puts right by asking for it. */
export const PASSING = "(until a window asks for it again)";
const ARRIVAL = 1000;
const SOON = 5000;

type Query = readonly [MessageId, Readonly<Record<string, unknown>>];

/**
 * Compares what the client holds with what it would hold if the player had just
 * logged in and had opened the same windows.
 */
export class HeldState {
	/** How many requests the server has answered. */
	requests = 0;
	/** The kinds of requests that have changed something there. */
	readonly deeds = new Set<MessageId>();
	/** What the client has asked for since its log-in without changing anything, the latest last. */
	private readonly queries = new Map<string, Query>();
	private isWatching = true;

	constructor(private readonly game: TestGame) {
		// A feature that remembers a role for the first time has not been changed by it.
		for (const feature of game.world.game.features) {
			feature.of(game.role);
			feature.ofAll(game.world.game);
		}
		this.watch();
	}

	/** From now on requests cost no time. */
	end(): void {
		this.isWatching = false;
	}

	/** Logs in again, sends the same queries, and returns where the client was wrong: by path, what it held and what is true. */
	compare(): ReadonlyMap<string, string> {
		const held = snapshot();
		this.isWatching = false;
		this.ask();
		const heldAfterAsking = snapshot();
		// What ends during the log-in would look like something that the client has missed.
		this.game.world.game.isStill = true;
		app.role.resetVars();
		Connection.get().send(P.C_2_S_LOAD_CHAR_INFO, {});
		this.game.world.time.pass(ARRIVAL, 100);
		this.ask();
		this.isWatching = true;
		this.game.world.game.isStill = false;
		const fresh = snapshot();
		const lasting = differences(heldAfterAsking, fresh);
		const wrong = differences(held, fresh);
		for (const [path, values] of wrong)
			if (!lasting.has(path)) wrong.set(path, `${values} ${PASSING}`);
		return wrong;
	}

	private ask(): void {
		for (const [id, values] of this.queries.values())
			Connection.get().send(id, values as never);
		this.game.world.settle();
	}

	private watch(): void {
		const { requests } = this.game.world.game;
		const handlerOf = requests.handlerOf.bind(requests);
		requests.handlerOf = (id, role, record) => {
			const handler = handlerOf(id, role, record);
			const watched: Handler = (...request) => {
				this.requests++;
				const before = this.game.role.world;
				const answer = handler?.(...request);
				const { pp: _, ...values } = record as Record<string, unknown>;
				const key = `${id} ${JSON.stringify(values)}`;
				const hasChanged = before !== this.game.role.world;
				this.queries.delete(key);
				if (hasChanged) this.deeds.add(id as MessageId);
				const isDeed = DEEDS.includes(id);
				// The first look at a child's awakening deals its cards.
				const isLook =
					isQuery(id) ||
					(id === P.C_2_S_GENERAL_SCHOOL_AWAKE_INFO && !values.refresh);
				if (!isDeed && (!hasChanged || isLook))
					this.queries.set(key, [id as MessageId, values]);
				return answer;
			};
			return handler && this.isWatching ? watched : handler;
		};
	}
}

/** All client state that outlives a window, copied: caches tidy up when they are replaced. */
export const snapshot = () =>
	copyOf(
		{
			...app.role,
			amounts: amounts(),
			countdowns: endsOfCountdowns(),
			// The table counts what was bought.
			businessman: app.staticData.timeLimitShop.offers,
		},
		new Map(),
	) as object;

const amounts = () =>
	new Map(
		[...app.role.material.resource.keys()]
			.map((kind) => [kind, Goods.getResourceNum(kind)] as const)
			.filter(([, num]) => num),
	);

const endsOfCountdowns = () =>
	(countdowns as unknown as { ends: ReadonlyMap<unknown, number> }).ends;

/** A countdown that ends soon may as well have ended, or end during the log-in. */
const areOver = (path: string, ...ends: unknown[]) =>
	path.startsWith("countdowns.") &&
	!ends.some((end) => Number(end) > clock.now + SOON);

function copyOf(value: unknown, copies: Map<object, object>): unknown {
	if (!isObject(value) || isNoState(value)) return value;
	const known = copies.get(value);
	if (known) return known;
	const copy = new Map<unknown, unknown>();
	copies.set(value, copy);
	for (const [key, one] of entriesOf(value)) copy.set(key, copyOf(one, copies));
	return copy;
}

export function differences(held: object, fresh: object): Map<string, string> {
	const found = new Map<string, string>();
	const seen = new Map<object, object>();
	const compare = (path: string, a: unknown, b: unknown): void => {
		if (Object.is(a, b) || isNoState(a) || isNoState(b)) return;
		if (FREE.some((free) => free.test(path)) || isSameTime(path, a, b)) return;
		if (isOfMap(path, b) || isGreeted(path, a, b) || areOver(path, a, b))
			return;
		if (!isObject(a) || !isObject(b)) {
			found.set(
				path.replace(/\.\d+(?=\.|$)/g, ".*"),
				`${show(a)}, not ${show(b)}`,
			);
			return;
		}
		if (seen.get(a) === b) return;
		seen.set(a, b);
		const [as, bs] = [entriesOf(a), entriesOf(b)];
		for (const key of new Set([...as.keys(), ...bs.keys()]))
			compare(path ? `${path}.${key}` : String(key), as.get(key), bs.get(key));
	};
	compare("", held, fresh);
	return found;
}

function isSameTime(path: string, a: unknown, b: unknown): boolean {
	const isTime = TIMES.test(path) || path.startsWith("countdowns.");
	if (typeof a !== "number" || typeof b !== "number" || !isTime) return false;
	const passed = clock.now / 1000 + 2;
	const isInMs =
		Math.max(a, b) < 1e9 && /since|due|stamp|^countdowns/i.test(path);
	return Math.abs(a - b) <= passed * (isInMs ? 1000 : 1);
}

/** The season map brings its own city, the army's life and last march, and the places without a war when it opens after a log-in. */
const isOfMap = (path: string, fresh: unknown) =>
	!fresh &&
	/^newWorld\.(moveStatus|myCityId|curlife|fromCityId|toCityId|cityMap\.\d+)$/.test(
		path,
	);

/** The player has been shown a birth, of which he is told again after each log-in until he names the child. */
const isGreeted = (path: string, a: unknown, b: unknown) =>
	/^child\.children\.\d+\.section$/.test(path) &&
	a === Section.ONE &&
	b === Section.ZERO;

const isObject = (value: unknown): value is object =>
	typeof value === "object" && value !== null;

/** Code, timers, the packets that records were read from, and what is under way. */
const isNoState = (value: unknown) =>
	typeof value === "function" ||
	value instanceof ByteBuffer ||
	value instanceof SentRequest ||
	value instanceof Asked ||
	(isObject(value) && "cancel" in value);

const entriesOf = (value: object): ReadonlyMap<unknown, unknown> =>
	value instanceof Map
		? value
		: value instanceof Set
			? new Map([...value].map((one) => [one, true]))
			: new Map(Object.entries(value));

const show = (value: unknown) =>
	(isObject(value)
		? JSON.stringify([...entriesOf(value)])
		: typeof value === "string"
			? `"${value}"`
			: String(value)
	).slice(0, 80);
