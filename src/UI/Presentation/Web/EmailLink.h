#pragma once

#include <QUrl>

// A "mailto:" link with at most one recipient: an address that would add recipients or fields is left out.
QUrl emailLink(const QString &address, const QString &subject = {}, const QString &body = {});
