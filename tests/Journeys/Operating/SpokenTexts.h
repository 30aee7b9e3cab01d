#pragma once

#include "Platform/Accessibility/AccessibilityReporter.h"

#include <QStringList>
#include <QWindow>

#include <unordered_map>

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
    // What a screen reader remembers of a control until an event tells it to ask again.
    struct Known
    {
        QString name, description;
        bool isSelected;
    };

    void hear(const QAccessibleEvent &event);

    QWindow window_;
    std::unique_ptr<AccessibilityReporter> reporter_;
    QStringList texts_;
    std::unordered_map<QAccessible::Id, Known> known_;
    QAccessible::Id focus_ = 0;
};
