#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Registers the device's push details with the server.
class RZKUpdateDeviceInfoRequestConfig : public RZKRequestConfig2
{
public:
    RZKUpdateDeviceInfoRequestConfig(const QString &app, const QString &version) : app(app), version(version) {}
    static RZKUpdateDeviceInfoRequestConfig requestWithDefaults();
    QString receiver() const override { return "mobile.updateDeviceInfo"; }
    const Fields &fields() const override;

    QString app;
    QString version;
    QString appStore;
    QString brand;
    QString carrier;
    QString carrierCountry;
    QString deviceToken;
    quint8 enablePush = unset;
    QString model;
    quint64 screenHeight = unset;
    quint64 screenWidth = unset;
};
