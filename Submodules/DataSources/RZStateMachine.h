#pragma once

#include <QHash>
#include <QStringList>

class RZStateMachineDelegate
{
public:
    virtual ~RZStateMachineDelegate() = default;
    // Returns a substitute for an invalid target state, or null to keep the current state.
    virtual QString missingTransitionFromState(const QString &state, const QString &toState);
};

// A state machine with named states and a table of valid transitions.
class RZStateMachine
{
public:
    using Transitions = QHash<QString, QStringList>;

    RZStateMachine(const Transitions &transitions, const QString &initialState, RZStateMachineDelegate &delegate)
        : transitions_(transitions), delegate_(delegate), currentState_(initialState)
    {
    }

    const QString &currentState() const { return currentState_; }
    void setCurrentState(const QString &state);

private:
    const Transitions &transitions_;
    RZStateMachineDelegate &delegate_;
    QString currentState_;
};
