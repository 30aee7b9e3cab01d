#pragma once

#include "Platform/Views/UIApplication.h"

// The application as its screens see it: they read in the direction, and speak the language, that its settings say.
class RZApplication : public UIApplication
{
public:
    RZApplication();

    bool isRightToLeft() const override;
    QString language() const override;
    QString systemText(const QString &english) const override;

private:
    Subscription directionChanges_;
};
