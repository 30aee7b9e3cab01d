/*
 * Reads and writes plain text on Qt's application clipboard, keeping no copy, so a QGuiApplication
 * must exist first.
 */
#include "Platform/TextInput/UIPasteboard.h"

#include <QClipboard>
#include <QGuiApplication>

UIPasteboard &UIPasteboard::general()
{
    static UIPasteboard pasteboard;
    return pasteboard;
}

QString UIPasteboard::string() const
{
    return QGuiApplication::clipboard()->text();
}

void UIPasteboard::setString(const QString &string)
{
    QGuiApplication::clipboard()->setText(string);
}
