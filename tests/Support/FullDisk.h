/*
 * Makes writes to files fail by setting the process's soft file size limit to zero until the
 * object is destroyed.
 */
#pragma once

#include <csignal>

#include <sys/resource.h>

// While it exists, no file can be written.
class FullDisk
{
public:
    FullDisk()
    {
        // The signal's default action would end the process. While it is ignored, the write fails
        // with EFBIG instead.
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &usual_);
        // The hard limit stays, since an unprivileged process couldn't raise it again in the
        // destructor.
        const rlimit none{0, usual_.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    FullDisk(const FullDisk &) = delete;
    FullDisk &operator=(const FullDisk &) = delete;
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &usual_); }

private:
    rlimit usual_;
};
