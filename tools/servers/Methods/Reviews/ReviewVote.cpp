/*
 * Saves the value of a vote under the hash of the review it is for, and refuses a call without a
 * hash.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant reviewVote(const ServerCall &call, World &world)
{
    if (!call.has("review_hash"))
        return serverFault(ServerFaultCode::MissingArgument, call, "review_hash is missing");
    world.table("review_votes")
        .save({.key = call.text("review_hash"), .values = {{"value", call.integer("vote_value")}}});
    return QVariantMap{{"message", "ok"}};
}
SERVER_METHOD("mobile.reviewVote", reviewVote);
