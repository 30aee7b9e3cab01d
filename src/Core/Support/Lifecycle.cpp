#include "Core/Support/Lifecycle.h"

// Takes a copy, because a hook may add hooks.
template <class Hook, class... Arguments>
static void runHooks(std::vector<Hook> hooks, const Arguments &...arguments)
{
    for (const Hook &hook : hooks)
        hook(arguments...);
}

void Lifecycle::run(LaunchPhase phase)
{
    runHooks(launchHooks_[phase]);
}

void Lifecycle::run(AppEvent event)
{
    runHooks(eventHooks_[event]);
}

void Lifecycle::run(const RZJSONGetAppUpdate &response)
{
    runHooks(startUpHooks_, response);
}
