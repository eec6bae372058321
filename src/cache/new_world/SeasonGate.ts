import { Cache } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import { CropsPositionEnum, CropsStateEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import {
	NEW_WORLD_PALYER_STATUS,
	SHOW_DOWN_TIME_TYPE,
} from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SEASON_LEVEL } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { WAIT } from "#utils/refusal";
import { ask } from "#utils/spend";
import { isOpen, openView, shownView, switchTo, warn } from "#utils/ui";

const { OLD_WORLD } = NEW_WORLD_PALYER_STATUS;
/** Stands for a season without an end. */
const NO_END = CommonConfig.GENERAL_MAX_VALUE_ID;

/** The part of `NewWorld` that knows which world the role is in, and leads it to the other. Times are server times. */
export abstract class SeasonGate extends Cache {
	/** Where the role is: `OLD_WORLD`, or any other value on the season map. */
	playerStatus: number = OLD_WORLD;
	/** Until then the role may not enter. */
	playerCdTime = 0;
	nextWarStartTime = 0;
	seasonStartTime = -1;
	seasonEndTime = -1;
	/** The player has just chosen to enter from the old world. */
	isFirstEnter = false;
	/** He gives up his guild for it. */
	isJionNewWorld = false;
	/** Opens what he was looking at on the season map when the connection was lost. */
	private wayBack?: () => void;

	constructor() {
		super("NewWorld");
		this.on(P.S_2_C_NEWWORLD_PLAYER_STATUS, ({ cross_index, cd_time }) => {
			this.playerStatus = cross_index;
			this.playerCdTime = cd_time;
		});
		this.on(P.S_2_C_NEWWORLD_TIME_REFRESH, (record) => {
			const { season_end_time: end } = record;
			this.nextWarStartTime = record.war_start_time;
			this.seasonStartTime = record.season_start_time;
			this.seasonEndTime = end === NO_END ? -1 : end;
			events.emit(EventEnum.NEW_WORLD_COUNTRY_WAR_TIME);
		});
		this.on(P.S_2_C_EXIT_CROPS, ({ result }) => {
			if (this.isJionNewWorld && result === 0) asWished(() => this.begin());
		});
		this.on(P.S_2_C_NEWWORLD_RETURN_OLD_WORLD, () => {
			this.playerStatus = OLD_WORLD;
			if (!isOpen(V.WORLD_MAP_VIEW))
				app.ui.show(V.WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
		});
	}

	abstract get isWarOpening(): boolean;

	/** The role is on the season map, not in the old world. */
	get isInSeason(): boolean {
		return this.playerStatus !== OLD_WORLD;
	}

	/** When the fighting begins, after the time to get ready. */
	battleRealStartTime(): number {
		return this.nextWarStartTime + CommonConfig.BATTLE_PREPARE_TIME;
	}

	inSeason(): boolean {
		const now = clock.serverUTCTime;
		const { seasonStartTime: start, seasonEndTime: end } = this;
		return start > 0 && start <= now && (end < 0 || now < end);
	}

	/** Whether the role may enter; tells the player why not. */
	canEnterNewWorld(tells = true): boolean {
		const refusal = this.refusal();
		if (refusal && tells) warn(refusal);
		return !refusal;
	}

	/** Asks the player whether he wants to leave the old world, and the server to let him in. False when the season is closed to him. */
	enterNewWorld(): boolean {
		this.forgetLands();
		if (!this.canEnterNewWorld()) return false;
		if (!this.isInSeason && this.isWarOpening) {
			warn(lang("newworld.tip.44"));
			return false;
		}
		if (this.isInSeason) {
			if (isOpen(V.NEW_WORLD_VIEW)) app.ui.uncover(V.NEW_WORLD_VIEW);
			send(P.C_2_S_NEWWORLD_ENTER, {});
		} else {
			// A guild's leader can't leave its other members.
			if (app.role.crops.hasCrop) app.role.crops.requestMyCropsInfo();
			ask(() => ({
				question: lang("newworld.tip.4"),
				run: () => this.leaveGuild(),
			}));
		}
		return true;
	}

	/** Opens the resource lands; as a listener for the world's arrival, it runs once. */
	enterResouceView(): void {
		this.forgetLands();
		switchTo(V.NEW_WORLD_RESOURCE_VIEW);
	}

	/** The way to the lands ends here: the next arrival on the map is for the map's sake. */
	protected forgetLands(): void {
		events.off(EventEnum.NEW_WORLD_LOADED, this.enterResouceView, this);
	}

	/** The connection is back, and what was open gives way to a loading screen. */
	keepPlace(): void {
		const area = shownView(V.NEW_WORLD_AREA_VIEW);
		if (isOpen(V.NEW_WORLD_VIEW)) this.wayBack = () => this.showMap();
		else if (isOpen(V.NEW_WORLD_RESOURCE_VIEW))
			this.wayBack = () => this.enterResouceView();
		else if (area) {
			const { cityId } = area;
			this.wayBack = () => switchTo(V.NEW_WORLD_AREA_VIEW, cityId);
		}
	}

	/** Leads the player back to the place on the season map that he lost with his connection; false when he wasn't there. */
	returnToMap(): boolean {
		const { wayBack } = this;
		this.wayBack = undefined;
		if (!wayBack || !this.isInSeason) return false;
		wayBack();
		return true;
	}

	/** Shows the map in place of whatever is open, unless it is open itself: the role also arrives anew by itself. */
	showMap(): void {
		if (isOpen(V.NEW_WORLD_VIEW)) return;
		app.ui.show(V.PRELOADING_UI, ViewShowType.REPLACE_ALL);
		openView(V.NEW_WORLD_VIEW);
	}

	private refusal(): string {
		if (this.isJionNewWorld) return WAIT;
		if (app.role.level < SEASON_LEVEL) return lang("newworld.tip.43");
		const left = this.playerCdTime - clock.serverUTCTime;
		if (left > 0)
			return (
				lang("newworld.tip.45") +
				DateTimeUtil.downTime(left, SHOW_DOWN_TIME_TYPE.CHINESE)
			);
		return this.inSeason() ? "" : lang("newworld.tip.25");
	}

	/** Whoever fights for a legion has no guild. */
	private leaveGuild(): void {
		const { cropsState, positionId, cropsMemberIdAry, selfCropsInfo } =
			app.role.crops;
		// Not every server lists them with the guild's record.
		const members = Math.max(
			cropsMemberIdAry.length,
			selfCropsInfo?.member_num ?? 0,
		);
		if (cropsState !== CropsStateEnum.CROPS) this.begin();
		else if (positionId === CropsPositionEnum.LEADER && members > 1)
			warn(lang("dialog.cg.error2"));
		else
			ask(() => ({
				question: lang("newworld.tip.3"),
				run: () => {
					this.isJionNewWorld = true;
					send(P.C_2_S_EXIT_CROPS, {})?.afterwards(() => {
						this.isJionNewWorld = false;
					});
				},
			}));
	}

	private begin(): void {
		this.isFirstEnter = true;
		send(P.C_2_S_NEWWORLD_ENTER, {});
	}
}
