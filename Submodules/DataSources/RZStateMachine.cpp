/*
 * Changes state by the transition table and asks the delegate about a move it doesn't list.
 */
#include "DataSources/RZStateMachine.h"

QString RZStateMachineDelegate::missingTransitionFromState(const QString &state, const QString &toState)
{
    qWarning("IllegalStateTransition: cannot transition from %s to %s", qUtf8Printable(state), qUtf8Printable(toState));
    return {};
}

void RZStateMachine::setCurrentState(const QString &state)
{
    if (state == currentState_)
        return;
    const bool mayFollow = transitions_.value(currentState_).contains(state);
    // The delegate's substitute is taken without checking it against the table; an empty one keeps
    // the state.
    const QString next = mayFollow ? state : delegate_.missingTransitionFromState(currentState_, state);
    if (!next.isEmpty())
        currentState_ = next;
}
