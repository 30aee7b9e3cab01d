/*
 * Reads the command line once, with Qt's parser, into plain fields.
 */
#include "Shell/Program/StartOptions.h"

#include <QCommandLineParser>

StartOptions::StartOptions(const QCoreApplication &application)
{
    QCommandLineParser arguments;
    arguments.addHelpOption();
    // An option with a third text, the name of its value, expects a value; the others are
    // switches.
    arguments.addOptions({
        {"tablet", "Opens a window as large as a tablet."},
        {"catalogue", "Opens the component catalogue."},
        {"language", "Speaks this language from now on, such as de, ar or zh-tw.", "code"},
        {"reset", "Deletes the application's data before starting."},
    });
    arguments.addPositionalArgument("link", "Opens this link, or performs this quick action.", "[link]");
    arguments.process(application);

    isTablet = arguments.isSet("tablet");
    showsCatalogue = arguments.isSet("catalogue");
    resetsData = arguments.isSet("reset");
    language = arguments.value("language");
    // Empty if there is no such argument; further ones are ignored.
    link = arguments.positionalArguments().value(0);
}
