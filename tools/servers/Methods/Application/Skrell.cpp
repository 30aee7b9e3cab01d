/*
 * Replays an uploaded event log in list order, handing each event first to the hotel history and
 * then to the searches.
 */
#include "servers/Methods/History/HotelHistory.h"
#include "servers/Methods/History/UserSearches.h"
#include "servers/Methods/ServerMethods.h"

#include <QJsonDocument>

// An upload of the event log: parallel comma-separated lists with one element for each event.
static QVariant skrell(const ServerCall &call, World &world)
{
    const QStringList messages = call.list("message");
    const QList<qint64> timestamps = call.integers("timestamp");
    // Brackets turn the comma-separated objects into one JSON array.
    const QVariantList data = QJsonDocument::fromJson('[' + call.text("data").toUtf8() + ']').toVariant().toList();
    for (qsizetype i = 0; i < messages.size(); ++i) {
        // value() gives an empty map or 0 where a list is shorter than the messages.
        const QVariantMap values = data.value(i).toMap();
        applyHotelEvent(messages[i], values, timestamps.value(i), world);
        applySearchEvent(messages[i], values, world);
    }
    return QVariantMap{{"success", true}};
}
SERVER_METHOD("mobile.skrell", skrell);
