#include "Core/Networking/Requests/Messaging/RZKConciergeRequestConfig.h"

RZKConciergeRequestConfig::RZKConciergeRequestConfig()
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

const Fields &RZKConciergeRequestConfig::fields() const
{
    using Self = RZKConciergeRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("action", &Self::action),
        field("badge_count", &Self::badgeCount),
        field("is_offline", &Self::isOffline),
        field("message_ids", &Self::messageIds),
        field("p2g", &Self::p2g),
        field("send_msg_content", &Self::sendMsgContent).secret(),
        field("send_msg_hres_id", &Self::sendMsgHresId),
        field("since_timestamp", &Self::sinceTimestamp),
        field("thread_ids", &Self::threadIds),
        field("uuid", &Self::uuid),
    });
    return table;
}
