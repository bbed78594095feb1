#include "rules/shops/Nickname.h"

namespace rules {
namespace {

constexpr int MIN_LENGTH = 3;
constexpr int MAX_LENGTH = 10;
constexpr unsigned char DELETE = 0x7F;

// How many units of UTF-16 the character that begins with this byte takes; none for a byte that only continues one.
int UnitsBegunBy(unsigned char byte) {
    if ((byte & 0xC0) == 0x80) return 0;
    return byte >= 0xF0 ? 2 : 1;
}

}  // namespace

bool IsNickname(std::string_view utf8) {
    int length = 0;
    for (const unsigned char byte : utf8) {
        if (byte < ' ' || byte == DELETE) return false;
        length += UnitsBegunBy(byte);
    }
    return length >= MIN_LENGTH && length <= MAX_LENGTH;
}

}  // namespace rules
