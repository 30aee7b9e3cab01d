#include "Core/Support/ResvanaEvents.h"

#include "Core/Support/ApplicationServices.h"

QString connectionTypeName()
{
    const ApplicationServices &application = ApplicationServices::shared();
    if (!application.online())
        return "no_connection";
    switch (application.networkType()) {
    case NetworkType::WiFi: return "wifi";
    case NetworkType::Cellular: return "data";
    default: return "unknown";
    }
}

QVariantMap eventDataOfResvana(const QString &resvanaNumber, qint64 cityUFI, QVariantMap data)
{
    data["network"] = connectionTypeName();
    if (!resvanaNumber.isEmpty())
        data["bn"] = resvanaNumber;
    if (cityUFI != 0)
        data["ufi"] = cityUFI;
    return data;
}
