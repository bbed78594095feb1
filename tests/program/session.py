"""A user's session: a bus with a notification service on it, and a folder of settings."""

import subprocess
import time

from desktop import PATIENCE
from gi.repository import Gio, GLib

NAME = "org.freedesktop.Notifications"
INTERFACE = f"""
<node><interface name="{NAME}"><method name="Notify">
    <arg type="s"/><arg type="u"/><arg type="s"/><arg type="s" name="title"/><arg type="s" name="text"/>
    <arg type="as"/><arg type="a{{sv}}"/><arg type="i"/><arg type="u" direction="out"/>
</method></interface></node>"""


class Session:
    def __init__(self, folder):
        self.settings = folder / "settings"
        self.shown = []
        command = ["dbus-daemon", "--session", "--nofork", "--print-address"]
        self.daemon = subprocess.Popen(command, stdout=subprocess.PIPE, text=True)
        address = self.daemon.stdout.readline().strip()
        self.environment = {"DBUS_SESSION_BUS_ADDRESS": address, "XDG_CONFIG_HOME": str(self.settings)}

        flags = Gio.DBusConnectionFlags
        self.bus = Gio.DBusConnection.new_for_address_sync(
            address, flags.AUTHENTICATION_CLIENT | flags.MESSAGE_BUS_CONNECTION
        )
        interface = Gio.DBusNodeInfo.new_for_xml(INTERFACE).interfaces[0]
        self.bus.register_object("/" + NAME.replace(".", "/"), interface, self._notify)
        Gio.bus_own_name_on_connection(self.bus, NAME, Gio.BusNameOwnerFlags.NONE)

    def __enter__(self):
        return self

    def __exit__(self, *_):
        self.bus.close_sync()
        self.daemon.terminate()
        self.daemon.communicate()

    def starts_at_login(self):
        return any(self.settings.glob("autostart/*.desktop"))

    def await_that(self, condition):
        deadline = time.monotonic() + PATIENCE
        while not condition():
            assert time.monotonic() < deadline
            GLib.MainContext.default().iteration(False)
            time.sleep(0.05)

    def _notify(self, _bus, _sender, _path, _interface, _method, arguments, invocation):
        _, _, _, title, text, *_ = arguments
        self.shown.append((title, text))
        invocation.return_value(GLib.Variant("(u)", [len(self.shown)]))
