#pragma once

// What can keep a player from the city. The numbers are stored and sent.
namespace rules {

enum class EPenalty { Jail, Hospital };

enum class EHospitalReason { Player, Partner, Fail };

}  // namespace rules
