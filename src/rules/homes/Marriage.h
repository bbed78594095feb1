#pragma once

// What the wedding hall's functions answer.
namespace rules {

struct AnswerCode {
    enum : int { LevelTooLow = 2, NoProposal, TooManyAccepted, ProposerIsMarried, Married, Stored };
};
// Under "Result", beside the partner's name, to somebody who answers proposals although married.
struct AlreadyMarried {
    enum : int { WithTarget, WithoutTarget };
};

struct ProposeCode {
    enum : int {
        ToSelf = 2,
        LevelTooLow,
        NoSuchPlayer,
        OtherIsMarried,
        OtherLevelTooLow,
        NoGender,
        OtherHasNoGender,
        SameGender,
        OtherIsFull,
        AlreadyProposed,
        Sent
    };
};

struct DivorceCode {
    enum : int { NotMarried, Divorced };
};

}  // namespace rules
