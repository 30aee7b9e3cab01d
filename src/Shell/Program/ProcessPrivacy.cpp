/*
 * Turns off core files and blanks the original arguments after copying them.
 */
#include "Shell/Program/ProcessPrivacy.h"

#include <cstring>
#include <string>
#include <vector>

#include <sys/resource.h>

void forbidCoreFiles()
{
    const rlimit none{0, 0};
    setrlimit(RLIMIT_CORE, &none);
}

void hideArguments(int argc, char **argv)
{
    // Static, because argv points into these strings from now on.
    static std::vector<std::string> copies(argv, argv + argc);
    for (int i = 1; i < argc; ++i) {
        std::memset(argv[i], 0, std::strlen(argv[i]));
        argv[i] = copies[size_t(i)].data();
    }
}
