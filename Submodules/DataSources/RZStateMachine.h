#pragma once

#include <QHash>
#include <QStringList>

class RZStateMachineDelegate
{
public:
    virtual ~RZStateMachineDelegate() = default;
    // Asked for a state to take in place of one that can't follow; none changes nothing.
    virtual QString missingTransitionFromState(const QString &state, const QString &toState);
};

// Holds one of a set of named states, and says which may follow which.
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
