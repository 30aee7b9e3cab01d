#pragma once

#include <malloc.h>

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
