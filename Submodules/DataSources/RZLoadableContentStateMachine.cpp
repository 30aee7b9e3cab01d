/*
 * Defines which loading states may follow one another. A first load passes through Loading and
 * later ones through Refreshing; after an error either may follow.
 */
#include "DataSources/RZLoadableContentStateMachine.h"

static const RZStateMachine::Transitions &loadingTransitions()
{
    // Static because the state machine keeps a reference to the table, not a copy, so it must
    // outlive each machine.
    static const RZStateMachine::Transitions transitions = {
        {RZLoadStateInitial, {RZLoadStateLoading}},
        {RZLoadStateLoading, {RZLoadStateLoaded, RZLoadStateNoContent, RZLoadStateError}},
        {RZLoadStateRefreshing, {RZLoadStateLoaded, RZLoadStateNoContent, RZLoadStateError}},
        {RZLoadStateLoaded, {RZLoadStateRefreshing, RZLoadStateNoContent, RZLoadStateError}},
        {RZLoadStateNoContent, {RZLoadStateRefreshing, RZLoadStateLoaded, RZLoadStateError}},
        {RZLoadStateError, {RZLoadStateLoading, RZLoadStateRefreshing, RZLoadStateNoContent, RZLoadStateLoaded}},
    };
    return transitions;
}

RZLoadableContentStateMachine::RZLoadableContentStateMachine(RZStateMachineDelegate &delegate)
    : RZStateMachine(loadingTransitions(), RZLoadStateInitial, delegate)
{
}
