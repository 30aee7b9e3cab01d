/*
 * Offers the clipboard's text through one shared, stateless object.
 */
#pragma once

#include <QString>

// The system clipboard.
class UIPasteboard
{
public:
    static UIPasteboard &general();

    QString string() const;
    void setString(const QString &string);
};
