/*
 * Names the loading states and declares the state machine that moves between them, starting at
 * Initial.
 */
#pragma once

#include "DataSources/RZStateMachine.h"

// No listed transition leads back here.
inline const QString RZLoadStateInitial = QStringLiteral("Initial");
inline const QString RZLoadStateLoading = QStringLiteral("LoadingState");
inline const QString RZLoadStateRefreshing = QStringLiteral("RefreshingState");
inline const QString RZLoadStateLoaded = QStringLiteral("LoadedState");
inline const QString RZLoadStateNoContent = QStringLiteral("NoContentState");
inline const QString RZLoadStateError = QStringLiteral("ErrorState");

// The loading state of a data source's content.
class RZLoadableContentStateMachine : public RZStateMachine
{
public:
    // The delegate is kept by reference and must outlive the machine.
    explicit RZLoadableContentStateMachine(RZStateMachineDelegate &delegate);
};
