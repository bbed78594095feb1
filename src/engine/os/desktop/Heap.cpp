#include "engine/os/desktop/Heap.h"

#include <malloc.h>
#include <sys/mman.h>

#include <cstdlib>
#include <limits>

namespace engine {
namespace {

constexpr size_t HUGE_PAGE = 2 << 20;
// More than the game needs. It is only addresses until it is used.
constexpr size_t EXPECTED_HEAP = 256 * HUGE_PAGE;

// The heap then grows by one page fault where it took five hundred. A system that does not offer this ignores it.
void AskForHugePages() {
    void* room = std::aligned_alloc(HUGE_PAGE, EXPECTED_HEAP);
    if (room) madvise(room, EXPECTED_HEAP, MADV_HUGEPAGE);
    std::free(room);
}

}  // namespace

void RecycleMemory() {
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_MAX, 0);
    mallopt(M_TRIM_THRESHOLD, std::numeric_limits<int>::max());
    AskForHugePages();
}

}  // namespace engine
