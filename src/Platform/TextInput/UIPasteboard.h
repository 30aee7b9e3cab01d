#pragma once

#include <QString>

// What has been copied, here or in another application.
class UIPasteboard
{
public:
    static UIPasteboard &general();

    QString string() const;
    void setString(const QString &string);
};
