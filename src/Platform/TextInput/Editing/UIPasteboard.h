#pragma once

#include <QString>

class QImage;

// The system clipboard.
class UIPasteboard
{
public:
    static UIPasteboard &general();

    QString string() const;
    void setString(const QString &string);
    void setImage(const QImage &image);
};
