/*
 * Aborts when canExtractSafely() returns false, which the fuzzer reports as a crash.
 */
#include "Fuzzing/ArchiveExtraction.h"

#include <cstdint>
#include <cstdlib>

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    if (!canExtractSafely(QByteArray(reinterpret_cast<const char *>(data), qsizetype(size))))
        std::abort();
    return 0;
}
