#pragma once

#include "Core/Messaging/Feature/P2GExperimentNetworkingService.h"
#include "Platform/Foundation/Object.h"

class RZCompletedResvana;

// Posted for the shared instance. The info holds the previous state under the key below.
inline const QString P2GExperimentChangedNotification = QStringLiteral("P2GExperimentChangedNotification");
inline const QString P2GExperimentChangedNotificationPreviousStateKey =
    QStringLiteral("P2GExperimentChangedNotificationPreviousStateKey");

// Whether the signed-in user can message properties, which the server decides for each user. The state survives a
// restart, and is checked at launch, on each return to the foreground and after a sign-in. Main thread only.
class P2GExperiment : public Object
{
public:
    // The values are stored.
    enum class State {
        Off,
        WasInVariant, // switched off again: the threads of reservations stay accessible
        InVariant,
    };

    // Null if messaging has been off on this device since the launch.
    static P2GExperiment *sharedExperiment();
    P2GExperiment();

    State state() const { return state_; }
    void setState(State state);
    // Takes the values of a server response. The state is always Off while signed out.
    void updateWithInVariant(bool inVariant, bool wasInVariant);
    bool isInVariant() const { return state_ == State::InVariant; }
    bool isInVariantOrWasInVariant() const { return state_ != State::Off; }
    // Whether the reservation offers its message thread.
    bool shouldShowEntryPointForResvana(const RZCompletedResvana &resvana) const;

    // Asks the server, unless a request is running.
    void recheck();
    bool isRechecking() const { return bool(check_); }
    // Changes the user's state on the server. Doesn't complete if the user signs out meanwhile.
    void overrideWithState(State state, const std::function<void(bool isSuccess)> &completion);

private:
    State state_ = State::Off;
    RequestHandle check_;
    Subscription foreground_, profileChange_, sessionEnd_;
};
