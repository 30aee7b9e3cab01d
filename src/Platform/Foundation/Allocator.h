#pragma once

#include <malloc.h>

// Makes freed bitmaps go back to the system. By default malloc raises its threshold when the first one is freed, and
// then keeps several megabytes for each thread that has decoded a photo. Call it at the start of the process.
inline void returnLargeBlocksToSystem()
{
    constexpr int largeBlock = 256 << 10;
    mallopt(M_MMAP_THRESHOLD, largeBlock);
    // Setting the first threshold fixes this one too, and its default would shrink the heap after every frame.
    mallopt(M_TRIM_THRESHOLD, 8 * largeBlock);
}
