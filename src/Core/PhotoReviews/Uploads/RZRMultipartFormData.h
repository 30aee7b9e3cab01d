#pragma once

#include <QByteArray>
#include <QString>

// Builds the body of a multipart/form-data request. Names and types must not contain quotes or line breaks.
class RZRMultipartFormData
{
public:
    // The boundary must not occur in the data.
    explicit RZRMultipartFormData(const QString &boundary) : boundary_(boundary.toLatin1()) {}

    void appendFormData(const QByteArray &data, const QByteArray &name);
    void appendFileData(const QByteArray &data, const QByteArray &name, const QByteArray &fileName,
                        const QByteArray &contentType);

    QString contentType() const { return "multipart/form-data; boundary=" + QString::fromLatin1(boundary_); }
    QByteArray HTTPBody() const { return parts_ + "\r\n--" + boundary_ + "--\r\n"; }

private:
    const QByteArray boundary_;
    QByteArray parts_;
};
