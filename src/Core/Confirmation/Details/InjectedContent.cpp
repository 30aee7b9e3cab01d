/*
 * Sorts the content items that come with a reservation into the places where a confirmation shows
 * them. The constructor does all the sorting and drops an item whose location it doesn't know.
 * Summary rows can then be read in the order of their placement or taken out one at a time.
 */
#include "Core/Confirmation/Details/InjectedContent.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/CompletedReservation/RZInjectServerContentExp.h"
#include "Core/Support/TypedValues.h"

InjectedContent::InjectedContent(const RZCompletedResvana &resvana)
{
    if (!RZInjectServerContentExp::isContentInjectionEnabled())
        return;
    for (const QVariant &each : resvana.confirmationScreenContentInjection) {
        const QVariantMap item = each.toMap();
        const QString location = stringForKey(item, "location");
        const Row row{stringForKey(item, "title"), stringForKey(item, "content")};
        const Line line{stringForKey(item, "text"), stringForKey(item, "icon_unicode")};
        bool hasPlacement = false;
        const qint64 placement = item.value("placment").toLongLong(&hasPlacement); // the server's spelling

        // A summary row needs a numeric placement, or it is dropped. A later row with the same
        // placement replaces the earlier one.
        if (location == u"summary" && hasPlacement)
            summary[placement] = row;
        else if (location == u"summary_after_total_price")
            afterTotalPrice.push_back(row);
        else if (location == u"confirmation_date")
            confirmationDate.push_back(line);
        else if (location == u"after_address")
            afterAddress.push_back(line);
    }
}

std::optional<InjectedContent::Row> InjectedContent::takeSummaryRow(qint64 placement)
{
    // For a placement without a row extract() gives an empty node, so asking twice for the same
    // row yields nothing the second time.
    const auto node = summary.extract(placement);
    return node ? std::optional(node.mapped()) : std::nullopt;
}
