#pragma once

#include <QString>
#include <QVariantMap>

// An error value. A default-constructed Error means success.
class [[nodiscard]] Error
{
public:
    Error() = default;
    Error(QString domain, int code, QVariantMap details = {})
        : domain_(std::move(domain)), code_(code), details_(std::move(details))
    {
    }

    const QString &domain() const { return domain_; }
    int code() const { return code_; }
    const QVariantMap &details() const { return details_; }
    QString message() const { return details_.value(QStringLiteral("message")).toString(); }
    bool is(const QString &domain, int code) const { return code_ == code && domain_ == domain; }

    explicit operator bool() const { return !domain_.isEmpty(); }
    friend bool operator==(const Error &, const Error &) = default;

private:
    QString domain_;
    int code_ = 0;
    QVariantMap details_;
};

// For a failure that the caller can't act on. `operation` reads like "Saving events". The error's details aren't
// logged, because they may hold user data.
inline void logIfFailed(const char *operation, const Error &error)
{
    if (error)
        qWarning("%s failed: %s %d", operation, qUtf8Printable(error.domain()), error.code());
}
