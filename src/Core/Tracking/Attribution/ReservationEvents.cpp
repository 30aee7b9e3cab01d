#include "Core/Tracking/Attribution/ReservationEvents.h"

#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"

static QVariantMap withReservation(QVariantMap data, const QString &resvanaNumber, qint64 cityUFI)
{
    data["network"] = connectionTypeName();
    if (!resvanaNumber.isEmpty())
        data["bn"] = resvanaNumber;
    if (cityUFI != 0)
        data["ufi"] = cityUFI;
    return data;
}

void skrellForReservation(const QString &message, const QString &resvanaNumber, qint64 cityUFI, const QVariantMap &data)
{
    EventLog::skrell(message, withReservation(data, resvanaNumber, cityUFI));
}

void skrellForReservation(const QString &message, const Error &error, const QString &resvanaNumber, qint64 cityUFI)
{
    EventLog::skrell(message, error, withReservation({}, resvanaNumber, cityUFI));
}

QString connectionTypeName()
{
    const ApplicationServices &services = ApplicationServices::shared();
    if (!services.online())
        return "no_connection";
    const NetworkType type = services.networkType();
    return type == NetworkType::WiFi ? "wifi" : type == NetworkType::Cellular ? "data" : "unknown";
}
