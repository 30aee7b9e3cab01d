#include "Fuzzing/Readers.h"

#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <QGuiApplication>

#include <cstdlib>

extern "C" int LLVMFuzzerInitialize(int *argc, char ***argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen"); // layouts measure text
    new QGuiApplication(*argc, *argv);
    NetworkMonitor::simulate(NetworkState{.kind = NetworkKind::None}); // pages name pictures
    // Nearly every input logs these, faster than they can be saved.
    RZSkrellManager::sharedSkrellManager().setMutedSkrellMessages({"unexpected_type_for_node"});
    return 0;
}

// READER is one of the functions in Readers.h.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    if (!READER(QByteArray(reinterpret_cast<const char *>(data), qsizetype(size))))
        std::abort();
    QCoreApplication::processEvents(); // pending main-thread callbacks keep hotels alive
    return 0;
}
