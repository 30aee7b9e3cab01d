#pragma once

#include <QUrl>

// The web page that a guide links to. Its author may have left the scheme out. Empty for anything but a web page, since
// a guide could otherwise open the device's files and other applications.
QUrl webPageOfGuideLink(const QString &link);
