#pragma once

#include <QString>

class QCoreApplication;

// What the command line asks for.
struct StartOptions
{
    // Ends the process after printing the help or an error.
    explicit StartOptions(const QCoreApplication &application);

    bool isTablet = false;
    bool showsCatalogue = false;
    bool resetsData = false;
    QString language;
    QString link; // or a quick action
};
