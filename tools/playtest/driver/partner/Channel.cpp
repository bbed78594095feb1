/*
 * Passes memos between two processes as lines of JSON over a socket, which the channel owns and
 * closes.
 */
#include "playtest/driver/partner/Channel.h"

#include <sys/socket.h>
#include <unistd.h>

#include <array>
#include <cstdio>

namespace playtest {

Channel::~Channel() {
    close(Descriptor);
}

void Channel::Write(const Memo& memo) {
    // Both print to the same place, and the turn is about to pass.
    std::fflush(stdout);
    const std::string line = rules::ToText(memo) + '\n';
    for (std::string_view rest = line; !rest.empty();) {
        const ssize_t sent = send(Descriptor, rest.data(), rest.size(), MSG_NOSIGNAL);
        // The other process has gone. Nothing is reported here, since the Read that follows comes
        // back empty. MSG_NOSIGNAL keeps the broken connection from killing this process.
        if (sent < 0) return;
        rest.remove_prefix(static_cast<size_t>(sent));
    }
}

std::optional<Memo> Channel::Read() {
    // A line may arrive in pieces. Strict turns allow one memo under way at a time, so nothing can
    // follow the newline.
    while (!Unread.ends_with('\n')) {
        std::array<char, 16 * 1024> piece;
        const ssize_t size = read(Descriptor, piece.data(), piece.size());
        if (size <= 0) return std::nullopt;
        Unread.append(piece.data(), static_cast<size_t>(size));
    }
    return rules::FromText<Memo>(std::exchange(Unread, {}));
}

}  // namespace playtest
