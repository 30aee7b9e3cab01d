// Preloaded into a program that binds to all interfaces, to restrict it to loopback.
#include <dlfcn.h>
#include <netinet/in.h>
#include <sys/socket.h>

using Bind = int (*)(int, const sockaddr *, socklen_t);

// C linkage and default visibility let the dynamic linker resolve the program's calls to this
// function first.
extern "C" [[gnu::visibility("default")]] int bind(int socket, const sockaddr *address, socklen_t length) noexcept
{
    // RTLD_NEXT searches after this library; a search from the start would find this function
    // again and recurse without end.
    static const Bind systemBind = reinterpret_cast<Bind>(dlsym(RTLD_NEXT, "bind"));
    if (address->sa_family == AF_INET) {
        // Changes a copy, because the caller's address is const. The port is kept.
        sockaddr_in local = *reinterpret_cast<const sockaddr_in *>(address);
        local.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        return systemBind(socket, reinterpret_cast<const sockaddr *>(&local), sizeof local);
    }
    if (address->sa_family == AF_INET6) {
        sockaddr_in6 local = *reinterpret_cast<const sockaddr_in6 *>(address);
        local.sin6_addr = {{{0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0xFF, 0xFF, 127, 0, 0, 1}}}; // reached as 127.0.0.1
        return systemBind(socket, reinterpret_cast<const sockaddr *>(&local), sizeof local);
    }
    // Other families, such as Unix sockets, pass unchanged.
    return systemBind(socket, address, length);
}
