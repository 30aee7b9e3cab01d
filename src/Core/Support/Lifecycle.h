#pragma once

#include "Platform/Foundation/Subscriptions.h"

#include <map>

struct RZJSONGetAppUpdate;

// The phases of a launch, in order. A hook may rely on all earlier phases, but not on other hooks of its own.
enum class LaunchPhase {
    PlugIn,   // provide PluggedIn interfaces; use nothing yet
    Services, // settings, experiments, the account
    Stores,   // data that depends on those
    // The first screen is shown here. Every hook above delays it.
    Connect, // attach services to their servers
    Refresh, // first requests, migrations, cleanup
};

enum class AppEvent {
    WillEnterForeground,
    DidBecomeActive,
    WillResignActive,
    DidEnterBackground,
    WillTerminate,
    MemoryWarning,
    NewSession, // the user returns after an hour or on another day; the screens have been reset
    ConnectionChanged,
    ExperimentsRefreshed,
    LanguageChanged, // before the screens update their texts
};

// The hooks through which services follow the application from launch to termination. A module adds its own in its
// Install.cpp. Hooks of one phase or event run in the order in which they were added. Main thread only.
class Lifecycle
{
public:
    using Hook = std::function<void()>;
    using StartUpHook = std::function<void(const RZJSONGetAppUpdate &)>;

    void on(LaunchPhase phase, Hook hook) { launchHooks_[phase].push_back(std::move(hook)); }
    void on(AppEvent event, Hook hook) { eventHooks_[event].push_back(std::move(hook)); }
    // The start-up request is sent at launch and on each return to the foreground.
    void onStartUpResponse(StartUpHook hook) { startUpHooks_.push_back(std::move(hook)); }
    // Keeps an observation for as long as the application runs.
    void keep(Subscription subscription) { subscriptions_ += std::move(subscription); }

    // Called by the shell.
    void run(LaunchPhase phase);
    void run(AppEvent event);
    void run(const RZJSONGetAppUpdate &response);

private:
    std::map<LaunchPhase, std::vector<Hook>> launchHooks_;
    std::map<AppEvent, std::vector<Hook>> eventHooks_;
    std::vector<StartUpHook> startUpHooks_;
    Subscriptions subscriptions_;
};
