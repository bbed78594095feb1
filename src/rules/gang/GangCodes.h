#pragma once

// What each of the gang's functions answers, besides 0 and 1 for a missing and a wrong argument. A `Code` is the whole
// reply. A `Result` stands under "Result", beside the gang's figures as they now are.
namespace rules {

namespace CreateGangReply {
enum Code { NAME_LENGTH = 2, NAME_CHARACTER, ALREADY_IN, LEVEL_TOO_LOW, NAME_TAKEN, CREATED };
}

namespace SearchGangReply {
enum Code { NAME_LENGTH = 2, NAME_CHARACTER, NOT_FOUND, ALREADY_IN };
}

namespace SendRequestReply {
enum Code {
    NAME_LENGTH = 1,
    NAME_CHARACTER,
    ALREADY_IN,
    LEVEL_TOO_LOW,
    NOT_FOUND,
    GANG_FULL,
    QUEUE_FULL,
    APPLIED,
    SENT
};
}

namespace CancelRequestReply {
enum Code { NAME_LENGTH = 1, NAME_CHARACTER, NOT_FOUND, WITHDRAWN, ALREADY_IN };
}

namespace LeaveGangReply {
enum Code { NO_ROOM_FOR_PAY, LEFT };
}

namespace UpgradeHQReply {
enum Code { FORBIDDEN };
enum Result { FULLY_UPGRADED, SAFE_SHORT, UPGRADED };
}  // namespace UpgradeHQReply

namespace UpgradeGangSafeReply = UpgradeHQReply;

namespace ShareMoneyReply {
enum Code { FORBIDDEN = 2, SHARE_FULL };
enum Result { MEMBER_GONE, SAFE_SHORT, PAID };
}  // namespace ShareMoneyReply

namespace TakeShareReply {
enum Code { NO_SHARE };
}

namespace DonateReply {
enum Result { NOT_IN_GANG, MONEY_SHORT, NO_ROOM, DONATED };
}

namespace KickMemberReply {
enum Code { FORBIDDEN = 2, IS_LEADER };
enum Result { MEMBER_GONE, KICKED, KICKED_WITH_SHARE };
}  // namespace KickMemberReply

namespace UpdateMembersReply {
enum Code { FORBIDDEN = 2, IS_LEADER, WRONG_ROLE, WRONG_PERMISSIONS };
}

namespace ApplicationsReply {
enum Code { FORBIDDEN = 2 };
enum Result { CHANGED, OVER_LIMIT, SAVED };
}  // namespace ApplicationsReply

namespace CollectBountyReply {
enum Code { NO_KILL, NO_LIST };
enum Result { LIST_CHANGED, COLLECTED };
}  // namespace CollectBountyReply

namespace BountyListReply {
enum Code { DUPLICATE = 2, FORBIDDEN };
enum Result { SAME_GANG, SAFE_SHORT, SAVED };
}  // namespace BountyListReply

}  // namespace rules
