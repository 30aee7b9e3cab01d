#pragma once

#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <array>
#include <cstdint>
#include <cstdlib>

// Keeps the heap small. Call it at the start of the process.
inline void tuneAllocator()
{
    // By default malloc raises this threshold when the first bitmap is freed, and then keeps several megabytes for each
    // thread that has decoded a photo.
    constexpr int largeBlock = 256 << 10;
    mallopt(M_MMAP_THRESHOLD, largeBlock);
    // Setting the first threshold fixes this one too, and its default would shrink the heap after every frame.
    mallopt(M_TRIM_THRESHOLD, 8 * largeBlock);
    // Each arena keeps its freed blocks, and by default almost every thread gets its own.
    mallopt(M_ARENA_MAX, 4);
}

// Extends the heap by large pages, because the first screen would wait for thousands of page faults otherwise. Unused
// ones are kept until the next call of tuneAllocator().
inline void extendHeapForFirstScreen()
{
    constexpr int needed = 16 << 20, usualPadding = 128 << 10;
    mallopt(M_TRIM_THRESHOLD, 2 * needed);
    mallopt(M_TOP_PAD, needed);
    void *const block = std::malloc(usualPadding); // more than the heap has left
    mallopt(M_TOP_PAD, usualPadding);
    const auto pageSize = uintptr_t(getpagesize()), firstPage = (uintptr_t(block) + pageSize - 1) & -pageSize;
    madvise(reinterpret_cast<void *>(firstPage), uintptr_t(sbrk(0)) - firstPage, MADV_HUGEPAGE);
    std::free(block);
}

// Lets the next screens use memory that the process has already, instead of waiting for hundreds of page faults.
inline void prepareHeapForNextScreen()
{
    constexpr size_t blockSize = 64 << 10, pageSize = 4 << 10;
    std::array<void *, 24> blocks{}; // together less than what tuneAllocator() lets the heap keep
    for (void *&block : blocks) {
        block = std::malloc(blockSize);
        for (size_t offset = 0; offset < blockSize; offset += pageSize)
            static_cast<volatile char *>(block)[offset] = 0; // the compiler would omit other writes
    }
    for (void *const block : blocks)
        std::free(block);
}
