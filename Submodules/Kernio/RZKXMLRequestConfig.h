#pragma once

#include "Kernio/RZKRequisition.h"
#include "Platform/Foundation/Fields.h"

#include <QSet>

#include <limits>

// What an argument that is a number holds while it isn't sent: the largest number of its type. A flag is a quint8, so
// that off differs from unset; a bool is only ever sent as on.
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

// A request whose arguments are members. Its field table names them as the server does, and only what is set is sent:
// no text that is null, no day that is invalid, no list that is empty unless it is an optional one.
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

    // By the server's name or the member's ("hotel_ids", "hotelIds"). What is neither is an argument all the same.
    QVariant objectForKeyedSubscript(const QString &name) const;
    void setObject(const QVariant &value, const QString &name);
    void setParameters(const QVariantMap &parameters);

    QVariantMap requisites() const override;
    QVariantMap requisitesForGet() const override;
    QVariantMap requisitesForPost() const override;
    RZKRequestFormatter requestFormatter() const override;

    // Arguments that travel in the body though the others are in the address, by either name.
    QSet<QString> parametersForPost;
    // Else a body is a form.
    bool sendJSONFormattedRequest = false;

    // The same for equal arguments in any order: it names a place to look, and doesn't tell whether two are equal.
    quint64 aggregatedHash() const;

private:
    const Field *argument(const QString &name) const;
    QSet<QString> argumentsForPost() const;
};
