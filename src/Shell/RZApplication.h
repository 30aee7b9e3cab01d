#pragma once

#include "Platform/Views/UIApplication.h"

// The UIApplication subclass. It applies the language and layout direction from the settings.
class RZApplication : public UIApplication
{
public:
    RZApplication();

    bool isRightToLeft() const override;
    QString language() const override;
    QString systemText(const QString &english) const override;
    // Links of the application's own scheme are opened here and never leave it.
    bool openURL(const QUrl &url) override;
    bool canOpenURL(const QUrl &url) const override;
};
