#pragma once

namespace game {

class Take;

// Asks the server for the share that waits in the bag.
void PickUpShare(Take& bag);

}  // namespace game
