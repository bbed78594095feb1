/*
 * Makes malloc keep freed memory for reuse, with one arena, no separate mappings for large blocks
 * and practically no trimming.
 */
#include "engine/os/Heap.h"

#include <malloc.h>

#include <limits>

namespace engine {

void RecycleMemory() {
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_MAX, 0);
    mallopt(M_TRIM_THRESHOLD, std::numeric_limits<int>::max());
}

}  // namespace engine
