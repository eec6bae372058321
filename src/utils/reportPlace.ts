const ID = /^[a-z\d]+$/i;
const HOST = /^[a-z\d][\w.-]*(:\d{1,5})?$/i;

/**
 * Whether a report's id and host are safe to put into an address. Both may come
 * from another player. Without a host, the player's own server has the report.
 */
export const isReportPlace = (id: string, host = ""): boolean =>
	ID.test(id) && (host === "" || HOST.test(host));

/** Servers send an id of zeros where no battle was fought. */
export const namesReport = (id = ""): boolean =>
	Number.parseInt(id.slice(0, 4), 10) > 0;
