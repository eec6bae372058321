/**
 * What a deployment decides: addresses, keys, salts, the edition. Values come
 * from the build's environment; no secret has a value here.
 */
function text(name: string): string {
	const value: unknown = import.meta.env[name];
	return typeof value === "string" ? value : "";
}

export const settings = {
	/** Content edition: simplified or traditional Chinese. */
	edition: text("MAVO_LANG") === "tw" ? "tw" : "cn",
	/** Key of the frames between client and game server, 32 characters. */
	sessionKey: text("VITE_SESSION_KEY"),
	/** Salt of the log-in ticket, shared with the game server. */
	loginSalt: text("VITE_LOGIN_SALT"),
} as const;
