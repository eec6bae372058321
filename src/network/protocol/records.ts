/*
 * Gathers the message declarations of the sibling modules into one object and derives from it, at
 * compile time, a type that maps each message id to its declaration. Every module is imported as a
 * namespace, so a declaration newly exported from a listed module is picked up without an edit
 * here, while a new module needs both an import and an entry in the object. The types start from
 * that object: its modules are flattened into one union of exports, which is then filtered and
 * keyed by id. MessageType serves only as that filter and is imported as a type, so it adds no
 * import at run time.
 */
import * as account from "./account";
import * as activity from "./activity";
import * as activity_goal from "./activity_goal";
import * as ancient_city from "./ancient_city";
import * as appoint from "./appoint";
import * as appointment_stage from "./appointment_stage";
import * as area_map from "./area_map";
import * as area_resource from "./area_resource";
import * as arena from "./arena";
import * as assistant from "./assistant";
import * as borrow_arrow from "./borrow_arrow";
import * as campaign from "./campaign";
import * as challenge_cup from "./challenge_cup";
import * as chat from "./chat";
import * as child_city from "./child_city";
import * as child_school from "./child_school";
import * as city from "./city";
import * as city_skin from "./city_skin";
import * as company_stamp from "./company_stamp";
import * as competition from "./competition";
import * as competition_cross from "./competition_cross";
import * as confidants from "./confidants";
import * as connection from "./connection";
import * as cross_battle from "./cross_battle";
import * as daily_routine from "./daily_routine";
import * as discount_shop from "./discount_shop";
import * as eight_matrix from "./eight_matrix";
import * as eight_troops from "./eight_troops";
import * as elite_troops from "./elite_troops";
import * as emperor_edict from "./emperor_edict";
import * as equipment from "./equipment";
import * as exchanges from "./exchanges";
import * as fight from "./fight";
import * as formation from "./formation";
import * as general from "./general";
import * as general_growth from "./general_growth";
import * as general_soul from "./general_soul";
import * as gift_codes from "./gift_codes";
import * as guide_task from "./guide_task";
import * as guild from "./guild";
import * as heaven_sacrifice from "./heaven_sacrifice";
import * as holy_battle from "./holy_battle";
import * as hunting from "./hunting";
import * as item_bag from "./item_bag";
import * as jar_game from "./jar_game";
import * as knight_tower from "./knight_tower";
import * as lantern from "./lantern";
import * as mail from "./mail";
import * as majesty_skills from "./majesty_skills";
import * as military_book from "./military_book";
import * as online_reward from "./online_reward";
import type { MessageType } from "./ProtocolBase";
import * as protect from "./protect";
import * as purple_child from "./purple_child";
import * as ranking from "./ranking";
import * as real_name from "./real_name";
import * as recharge_reward from "./recharge_reward";
import * as red_packet from "./red_packet";
import * as refresh_shop from "./refresh_shop";
import * as returning_player from "./returning_player";
import * as role from "./role";
import * as role_load from "./role_load";
import * as role_resource from "./role_resource";
import * as sea_trade from "./sea_trade";
import * as season_land from "./season_land";
import * as season_legion from "./season_legion";
import * as season_map from "./season_map";
import * as season_spy from "./season_spy";
import * as season_war from "./season_war";
import * as seven_star_box from "./seven_star_box";
import * as stable from "./stable";
import * as supremacy from "./supremacy";
import * as tavern from "./tavern";
import * as team_battles from "./team_battles";
import * as technology from "./technology";
import * as tournament from "./tournament";
import * as trials_tower from "./trials_tower";
import * as vip_gift from "./vip_gift";
import * as warehouse from "./warehouse";
import * as work_shop from "./work_shop";
import * as world_boss from "./world_boss";

/** Every module of records. One that is missing here is never registered, and the connection drops its messages. */
export const recordModules = {
	account,
	activity,
	activity_goal,
	ancient_city,
	appoint,
	appointment_stage,
	area_map,
	area_resource,
	arena,
	assistant,
	borrow_arrow,
	campaign,
	challenge_cup,
	chat,
	child_city,
	child_school,
	city,
	city_skin,
	company_stamp,
	competition,
	competition_cross,
	confidants,
	connection,
	cross_battle,
	daily_routine,
	discount_shop,
	eight_matrix,
	eight_troops,
	elite_troops,
	emperor_edict,
	equipment,
	exchanges,
	fight,
	formation,
	general,
	general_growth,
	general_soul,
	gift_codes,
	guide_task,
	guild,
	heaven_sacrifice,
	holy_battle,
	hunting,
	item_bag,
	jar_game,
	knight_tower,
	lantern,
	mail,
	majesty_skills,
	military_book,
	online_reward,
	protect,
	purple_child,
	ranking,
	real_name,
	recharge_reward,
	red_packet,
	refresh_shop,
	returning_player,
	role,
	role_load,
	role_resource,
	sea_trade,
	season_land,
	season_legion,
	season_map,
	season_spy,
	season_war,
	seven_star_box,
	stable,
	supremacy,
	tavern,
	team_battles,
	technology,
	tournament,
	trials_tower,
	vip_gift,
	warehouse,
	work_shop,
	world_boss,
};

/**
 * Taken from the object itself, so the types follow its entries. An annotation such as
 * Record<string, object> on recordModules would widen it, and the module names and the exact type
 * of each export would be lost here.
 */
type Modules = typeof recordModules;
/**
 * Union of the types of all exports of all listed modules, still including helpers such as the
 * nested entry layouts that the modules export beside their messages.
 */
type Declared = {
	/**
	 * Each module is indexed with its own keys: for red_packet this gives the union of
	 * RedPacketInfo, C_2_S_RED_PACKETS_INFO and its other exports, and the outer index then drops
	 * the module names. Indexing the union of modules directly would not do, because keyof a union
	 * keeps only the keys that all its members share.
	 */
	[M in keyof Modules]: Modules[M][keyof Modules[M]];
}[keyof Modules];

/** The declaration of each message by its id. */
export type Messages = {
	/**
	 * Extract drops the exports that do not fit MessageType; the as clause then uses the type
	 * field of each remaining declaration as its key. This relies on type being a literal: a plain
	 * number would merge the declarations under one index signature. Two declarations with the
	 * same id share one key, whose value is the union of both.
	 */
	[D in Extract<Declared, MessageType> as D["type"]]: D;
};
