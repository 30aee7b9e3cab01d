/*
 * Saves what a signed-in account posts about a property. The account is checked first, then the
 * property and the action, and then whether the review is a repeated one, so nothing is saved for
 * a refused call.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// A review or a check-in that needs no reservation. Only one review of each property is accepted.
static QVariant socialActions(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    // A call with both flags counts as a review.
    const bool isReview = call.flag("review");
    if (!world.property(call.integer("hotel_id")) || (!isReview && !call.flag("social_checkin")))
        return serverFault(ServerFaultCode::MissingArgument, call, "hotel_id and an action are required");
    StoredTable posts = world.table("social_posts");
    // Account 12 and property 345 give "12-345", by which an earlier review is found. Check-ins
    // skip that search, so they aren't refused as repeated.
    const QString key = isReview ? QString("%1-%2").arg(account->id).arg(call.integer("hotel_id")) : QString();
    if (isReview && posts.findByKey(key))
        return serverFault(ServerFaultCode::AlreadySubmitted, call, "the account has reviewed this property");
    posts.save({.owner = account->id,
                .key = key,
                .values = {{"hotel_id", call.integer("hotel_id")},
                           {"is_review", isReview},
                           {"text", call.text("text")},
                           {"rating", call.value("rating")}}});
    return QVariantMap{{"message", "ok"}};
}
SERVER_METHOD("mobile.socialActions", socialActions);
