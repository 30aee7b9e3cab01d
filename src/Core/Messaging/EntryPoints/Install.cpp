/*
 * Connects messaging to the launch of the application. It plugs in the object that answers whether
 * a reservation shows its message thread and how many messages are unread, creates the shared
 * inbox, and has the experiment ask the server again at the refresh phase and after experiments
 * are refreshed.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Messaging/Feature/P2GExperiment.h"
#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Support/Lifecycle.h"

namespace {

class ThreadEntryPoints : public MessagingEntryPoints
{
public:
    bool shouldShowEntryPointForResvana(const RZCompletedResvana &resvana) const override
    {
        const P2GExperiment *const experiment = P2GExperiment::sharedExperiment();
        return experiment && experiment->shouldShowEntryPointForResvana(resvana);
    }
    int numberOfUnreadMessages(const RZCompletedResvana &resvana) const override
    {
        const P2GMessageThreadsViewModel &inbox = P2GMessageThreadsViewModel::sharedModel();
        // The reservation's identifier serves as the thread's identifier. A negative index means
        // that the inbox has no such thread, which counts as 0 unread messages.
        const int index = inbox.indexOfThreadWithIdentifier(resvana.resvana_id);
        return index < 0 ? 0 : inbox.numberOfUnreadMessagesInThread(inbox[index].messageThread);
    }
};

} // namespace

void installCoreMessagingEntryPoints(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn, [] { PluggedIn<MessagingEntryPoints>::set(std::make_shared<ThreadEntryPoints>()); });
    // Removes the account's messages when its session ends.
    app.on(LaunchPhase::Connect, [] { P2GMessageThreadsViewModel::sharedModel(); });
    // Looks the experiment up on each call instead of keeping a pointer, since it can be null at
    // launch and exist after a later refresh.
    const auto recheck = [] {
        if (P2GExperiment *const experiment = P2GExperiment::sharedExperiment())
            experiment->recheck();
    };
    app.on(LaunchPhase::Refresh, recheck);
    // The first launch starts without experiments.
    app.on(AppEvent::ExperimentsRefreshed, recheck);
}
