// Preloaded into a program that would let everybody in: whatever it listens on is then reached from this machine only.
#include <cstring>
#include <dlfcn.h>
#include <netinet/in.h>
#include <sys/socket.h>

extern "C" __attribute__((visibility("default"))) int bind(int socket, const sockaddr *address, socklen_t length) noexcept
{
    static const auto bindAnywhere = reinterpret_cast<int (*)(int, const sockaddr *, socklen_t)>(dlsym(RTLD_NEXT, "bind"));
    sockaddr_storage local{};
    std::memcpy(&local, address, length);
    if (address->sa_family == AF_INET)
        reinterpret_cast<sockaddr_in &>(local).sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    if (address->sa_family == AF_INET6)
        reinterpret_cast<sockaddr_in6 &>(local).sin6_addr = in6addr_loopback;
    return bindAnywhere(socket, reinterpret_cast<const sockaddr *>(&local), length);
}
