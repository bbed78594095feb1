// A phone's browser shows notifications only for a page that has such a worker. A touch on one leads back to the game.
addEventListener("notificationclick", event => {
    event.notification.close();
    event.waitUntil(clients.matchAll({type: "window"}).then(([page]) => page ? page.focus() : clients.openWindow(".")));
});
