import { CDTimeEnum } from "#core/enum/GameEnum";

/** The countdown that each field of the role's list of waits starts. Gold ends it under the same kind. */
export const COOL_DOWN_KINDS = {
	fight_time: CDTimeEnum.MILITARY,
	collect_time: CDTimeEnum.COLLECTION,
	tech_time: CDTimeEnum.TECHNOLOGY,
	sudden_flight_time: CDTimeEnum.BOOMING,
	intersify_cd_time: CDTimeEnum.STRENGTHEN,
	appoint_cd_time: CDTimeEnum.DELEGATE,
	spin_cd_time: CDTimeEnum.PRODUCTION,
	move_house_cd_time: CDTimeEnum.MOVE_CITY,
	join_crops_cd_time: CDTimeEnum.JOIN_CORPS,
	draft_cd_time: CDTimeEnum.DRAFT,
	battle_protect_cd_time: CDTimeEnum.PROTECTED,
	geste_to_prestige_cd_time: CDTimeEnum.GESTE_TO_PRESTIGE,
	city_farm_cd_time: CDTimeEnum.CITY_FIELD,
	invest_cd_time: CDTimeEnum.DEVELOP,
	bosom_friend_cd_time: CDTimeEnum.LOOKING_SOMEONE,
	auto_join_muti_battle_cd_time: CDTimeEnum.AUTO_JOIN_MUTI_BATTLE_CD_TIME,
	travel_cd_time: CDTimeEnum.TRAVEL,
} as const;
