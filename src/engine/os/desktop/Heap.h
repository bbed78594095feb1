#pragma once

namespace engine {

// Has all threads share one heap that is reused and not handed back. A loading thread's scratch memory then becomes the
// next texture's, which keeps the total down and spares the frame the cost of touching fresh pages. Call it before
// starting any thread.
void RecycleMemory();

}  // namespace engine
