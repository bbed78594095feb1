#pragma once

#include "server/runner/Call.h"

// The people whom a player meets in a city of their own: ordinary records, from data/computer/residents.json, that
// nobody can log in to and that never act.
namespace server {

// Adds those who are missing, unless a player has their name, and enters all of them on the current leaderboards.
void HouseResidents(Store& store, const Content& content, Random& luck, DateTime now);

// Puts a resident whose stay in hospital is over back as the file has them. It leaves anyone else alone.
void RecoverIfResident(Call& someone);

}  // namespace server
