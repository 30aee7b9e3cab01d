#include "Core/Networking/Changes/ChangeIDs.h"
#include "Core/Support/Lifecycle.h"

void installCoreChanges(Lifecycle &app)
{
    // It has to notice every sign-out, also those before the first change.
    app.on(LaunchPhase::Connect, [] { ChangeIDs::instance(); });
}
