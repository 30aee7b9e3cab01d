#pragma once

#include "Kernio/RZKRequisition.h"
#include "Platform/Foundation/Fields.h"

#include <QSet>

#include <limits>

// Sentinel for a numeric argument that isn't sent: the maximum of its type. Flags are quint8 so that false differs from
// unset; a bool is sent only when true.
struct Unset
{
    template <class T>
        requires std::is_arithmetic_v<T>
    constexpr operator T() const
    {
        return std::is_same_v<T, bool> ? T() : std::numeric_limits<T>::max();
    }
};
inline constexpr Unset unset;

// A request whose arguments are members. The field table gives their server names. Null strings, invalid dates and
// empty lists (unless optional) are not sent.
//
//     class RZKGetDealsRequestConfig : public RZKRequestConfig2
//     {
//     public:
//         QString receiver() const override { return "mobile.getDeals"; }
//         const Fields &fields() const override;
//
//         QDate checkin;
//         QString continentAbbr;
//         qint64 limit = unset;
//     };
//
//     const Fields &RZKGetDealsRequestConfig::fields() const
//     {
//         using Self = RZKGetDealsRequestConfig;
//         static const Fields table = RZKRequestConfig2::fields().with({
//             field("checkin", &Self::checkin),
//             field("continent_abbr", &Self::continentAbbr),
//             field("limit", &Self::limit),
//         });
//         return table;
//     }
class RZKXMLRequestConfig : public RZKRequisition
{
public:
    QString receiver() const override = 0;

    // Accepts the server name or the member name ("hotel_ids", "hotelIds"). Other names are untyped arguments.
    QVariant objectForKeyedSubscript(const QString &name) const;
    void setObject(const QVariant &value, const QString &name);
    void setParameters(const QVariantMap &parameters);

    QVariantMap requisites() const override;
    QVariantMap requisitesForGet() const override;
    QVariantMap requisitesForPost() const override;
    RZKRequestFormatter requestFormatter() const override;

    // Arguments sent in the body while the others go in the URL. Accepts either name.
    QSet<QString> parametersForPost;
    // Otherwise the body is form-encoded.
    bool sendJSONFormattedRequest = false;

    // Independent of argument order. Collisions are possible, so it is no equality test.
    quint64 aggregatedHash() const;

private:
    const Field *argument(const QString &name) const;
    QSet<QString> argumentsForPost() const;
};
