#include "Platform/TextInput/Editing/UIPasteboard.h"

#include "Platform/Foundation/Singletons.h"

#include <QClipboard>
#include <QGuiApplication>

UIPasteboard &UIPasteboard::general()
{
    return singleton([] { return UIPasteboard(); });
}

QString UIPasteboard::string() const
{
    return QGuiApplication::clipboard()->text();
}

void UIPasteboard::setString(const QString &string)
{
    QGuiApplication::clipboard()->setText(string);
}

void UIPasteboard::setImage(const QImage &image)
{
    QGuiApplication::clipboard()->setImage(image);
}
