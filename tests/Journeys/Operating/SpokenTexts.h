#pragma once

#include "Platform/Accessibility/AccessibilityReporter.h"

#include <QStringList>
#include <QWindow>

// Records what a screen reader says about the events that the application sends it.
class SpokenTexts
{
public:
    SpokenTexts();
    ~SpokenTexts();
    SpokenTexts(const SpokenTexts &) = delete;

    // Since the last call.
    QStringList take() { return std::exchange(texts_, {}); }
    // Also after a restart of the application, which has a new screen.
    void listen();

private:
    void hear(const QAccessibleEvent &event);

    QWindow window_;
    std::unique_ptr<AccessibilityReporter> reporter_;
    QStringList texts_;
    QAccessible::Id focus_ = 0;
};
