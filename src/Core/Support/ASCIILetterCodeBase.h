#pragma once

#include "Platform/Foundation/Fields.h"

#include <QHash>
#include <QVariantMap>

#include <algorithm>

// A country, currency or language code, as a small value type. An invalid code is empty and converts to false.
class ASCIILetterCodeBase
{
public:
    const QString &code() const { return code_; }
    explicit operator bool() const { return !code_.isEmpty(); }

    friend bool operator==(const ASCIILetterCodeBase &a, const ASCIILetterCodeBase &b) { return a.code_ == b.code_; }
    friend size_t qHash(const ASCIILetterCodeBase &code, size_t seed = 0) { return qHash(code.code_, seed); }

    QVariantMap encodeToDictionary() const { return {{"code_", code_}}; }
    // Restores a saved code.
    void decodeFromDictionary(const QVariantMap &saved) { code_ = saved.value("code_").toString(); }

protected:
    ASCIILetterCodeBase() = default;
    explicit ASCIILetterCodeBase(QString code) : code_(std::move(code)) {}

    bool isOneOf(std::initializer_list<const char *> codes) const
    {
        return std::ranges::any_of(codes, [this](const char *code) { return code_ == QLatin1StringView(code); });
    }

private:
    QString code_;
};

// In field tables, a code is stored as its string.
template <std::derived_from<ASCIILetterCodeBase> T>
struct FieldValue<T>
{
    static constexpr FieldKind kind = FieldKind::Text;
    static QVariant toVariant(const T &value) { return value ? QVariant(value.code()) : QVariant(); }
    static bool fromVariant(const QVariant &from, T &to)
    {
        const T code(from.toString());
        if (!code && !from.toString().isEmpty())
            return false;
        to = code;
        return true;
    }
};
