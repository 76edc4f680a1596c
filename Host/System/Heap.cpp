#include "Host/System/Heap.h"

#include <malloc.h>
#include <sys/mman.h>

#include <cstdlib>

namespace {

constexpr int kLargePage = 2 << 20;
constexpr int kLargestBlock = 32 << 20;  // that the allocator will take from its heap
constexpr int kMostKept = 64 << 20;
constexpr int kPreparedBlock = kLargestBlock - 2 * kLargePage;

}  // namespace

void PrepareHeap() {
  mallopt(M_MMAP_THRESHOLD, kLargestBlock);
  mallopt(M_TRIM_THRESHOLD, kMostKept);
  mallopt(M_ARENA_MAX, 1);  // also for the threads that draw pictures

  // The start needs about two of them. They stay in the heap when they are freed, and so does the advice.
  void* blocks[2];
  for (void*& block : blocks) block = std::aligned_alloc(kLargePage, kPreparedBlock);
  for (void* block : blocks) {
    if (block) madvise(block, kPreparedBlock, MADV_HUGEPAGE);
    std::free(block);
  }
}
