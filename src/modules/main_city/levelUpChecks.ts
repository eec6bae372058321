import { conditionOf, isMet } from "#cache/city/levelConditions";
import { LED_BY_CAMPAIGNS } from "#cache/city/levelUpHint";
import { BuildEnum } from "#core/enum/BuildEnum";
import { CDTimeEnum, LevelLimitTypeEnum } from "#core/enum/GameEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CastleMapH5Row, WorldMapRow } from "#static_data/Tables";
import { endOfCooldown } from "#utils/endOfCooldown";
import { enterCampaign } from "#utils/Jumps";
import { MathUtil } from "#utils/MathUtil";
import { ask, type FreeAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";

/** The next level of a building, as the player asks for it. */
export interface LevelUp {
	readonly row: CastleMapH5Row;
	readonly level: number;
	/** Silver for it. */
	readonly cost: number;
	/** Names the foe who must be beaten first, if there is one. */
	readonly foe: string;
}

/** True: the level-up is held back, and the player knows why. */
type Check = (wanted: LevelUp) => boolean;

/** Up to this level the game offers a place in the next area. */
const LED_TO_AREAS = 80;

/** In the order in which the player hears of them. A queue is only sold when nothing else is in the way. */
const CHECKS: readonly Check[] = [
	isLocked,
	awaitsVictory,
	awaitsBuilding,
	isUnpaid,
	isGrown,
	hasNoQueue,
];

/** Sends the wish for the next level, unless something stands against it. */
export function levelUp(wanted: LevelUp): void {
	if (CHECKS.some((check) => check(wanted))) return;
	const { row, level, cost } = wanted;
	spend(() => ({
		price: { kind: Kind.COIN, amount: cost },
		target: [row.ident, level].join(),
		run: () => send(P.C_2_S_CITY_LVLUP, { build_id: row.ident }),
	}));
}

/** Whether `levelUp` would only warn; an offer of gold or a move is no refusal. */
export function isRefused(wanted: LevelUp): boolean {
	const { row, level, cost, foe } = wanted;
	const { role } = app;
	if (role.money < cost || foe) return true;
	if (!isMainCity(wanted))
		return level >= role.level || isLastLevel(row, level);
	const building = conditionOf(role.level, LevelLimitTypeEnum.BUILD);
	return mainCityHalt() !== "" || (building !== undefined && !isMet(building));
}

/** Why the main city stands still whatever the player builds or beats; empty while it can grow. */
export function mainCityHalt(): string {
	const { level, mainCity } = app.role;
	if (!mainCity.getCityIsLock()) return lockText();
	const isAtTop = level >= app.staticData.levelLimit.maxLevel;
	return isAtTop ? lang("maincity.dialog.error3") : "";
}

const lockText = () =>
	lang("eq.limit_1") +
	lang(`maincity.lock.text0${app.role.mainCity.getCityLockEnum()}`);

const isLastLevel = ({ maxLevel }: CastleMapH5Row, level: number) =>
	Boolean(maxLevel) && level >= maxLevel;

const isMainCity = ({ row }: LevelUp) => row.ident === BuildEnum.MAIN_CITY;

function isLocked(wanted: LevelUp): boolean {
	const { mainCity } = app.role;
	if (!isMainCity(wanted) || mainCity.getCityIsLock()) return false;
	return refuse(`${lockText()}......`);
}

function awaitsVictory({ foe }: LevelUp): boolean {
	return foe !== "" && refuse(foe);
}

function awaitsBuilding(wanted: LevelUp): boolean {
	const { BUILD } = LevelLimitTypeEnum;
	const condition = isMainCity(wanted) && conditionOf(app.role.level, BUILD);
	if (!condition || isMet(condition)) return false;
	const { value0, value1 } = condition;
	return refuse(lang("bug.other16", titleOf(value0), value1));
}

function isUnpaid({ cost }: LevelUp): boolean {
	return app.role.money < cost && refuse(lang("maincity.dialog.error5"));
}

function hasNoQueue(): boolean {
	const { mainCity } = app.role;
	if (mainCity.getBuildTeamCount()) return false;
	const { BUILD_TEAM_CD } = DISCOUNT_TYPE;
	const index = mainCity.getBuildkillCdIndex();
	spend(() => endOfCooldown(CDTimeEnum.BUILD, BUILD_TEAM_CD, index));
	return true;
}

/** The building can't grow beyond this level, or not before something else has happened. */
function isGrown(wanted: LevelUp): boolean {
	if (isMainCity(wanted)) return isMainCityGrown();
	const { row, level } = wanted;
	if (level >= app.role.level) {
		guideInShop(row, level);
		return refuse(lang("maincity.dialog.error1"));
	}
	return isLastLevel(row, level) && refuse(lang("maincity.dialog.error3"));
}

function isMainCityGrown(): boolean {
	const { levelLimit, worldMap } = app.staticData;
	const { level, worldAreaId } = app.role;
	if (level >= levelLimit.maxLevel) {
		warn(lang("maincity.dialog.error3"));
		return true;
	}
	if (level >= LED_BY_CAMPAIGNS) return false;
	const cap = worldMap.getItemById(worldAreaId)?.maxLevel;
	return cap !== undefined && level >= cap && offerArea(level, cap);
}

/** Once the server has refused the main city's next level: only it knows whether the last campaign is won. */
export function offerCampaign(): void {
	const { campaign, level } = app.role;
	const row = app.staticData.levelLimit.getLevelLimitByLevel(level);
	const next = app.staticData.campaign.getById(row?.campaignId ?? 0);
	if (level < LED_BY_CAMPAIGNS || !next || campaign.isPassInstance(next.ident))
		return;
	suggest({
		question: lang("maincity.dialog.errorLv1", next.name),
		run: () => enterCampaign(next.type, next.ident),
	});
}

/** The city has outgrown its area; the next one may be open to it. */
function offerArea(level: number, cap: number): true {
	if (level > LED_TO_AREAS) return refuse(lang("maincity.dialog.error2"));
	const { worldMap } = app.staticData;
	const area = MathUtil.pick(worldMap.getNextCityInfosByMaxLevel(cap));
	if (area && app.role.campaign.isPassInstance(area.premiseCampaignId))
		return suggest({
			question: lang("battelfailed.dialog.text45", area.name),
			title: "2722",
			confirmLabel: lang("battelfailed.dialog.text46"),
			run: () => moveTo(area),
		});
	if (area) {
		openView(V.MOVE_CITY_GUIDE_VIEW);
		app.ui.hide(V.BUILD_LEVEL_UP_VIEW);
	}
	return true;
}

function moveTo({ ident }: WorldMapRow): void {
	send(P.C_2_S_AREA_MOVECITY, {
		area_id_R: app.role.worldAreaId,
		area_id_D: ident,
	});
}

/** Levels of the shop lead new players on. */
export function guideInShop({ type }: CastleMapH5Row, level: number): void {
	if (type === BuildEnum.SHOP) app.guide.doTimesNextGuide(level);
}

export const titleOf = (building: number): string =>
	app.staticData.mainCityDialogConfig.getDialogById(building)?.title ?? "";

function refuse(text: string): true {
	warn(text);
	return true;
}

function suggest(wayOn: FreeAction): true {
	ask(() => wayOn);
	return true;
}
