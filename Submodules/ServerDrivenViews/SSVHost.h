#pragma once

#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Text/UIFont.h"

// What the application provides to all components. Main thread only.
struct SSVHost
{
    static SSVHost &shared() { return singleton<SSVHost>(); }

    // Their fields are the type scale and the palette. Layouts know them as "UIFont" and "UIColor".
    std::shared_ptr<const Object> fonts, colors;
    std::function<UIFont(double size)> iconFont;
    // The application's text for a tag that the component's own translations lack.
    std::function<QString(const QString &tag)> localizedString;
    // Notifications after which components evaluate their bindings again.
    QStringList rebindNotifications;
    // Notifications after which they also translate their texts again.
    QStringList relocalizeNotifications;
};
