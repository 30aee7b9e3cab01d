#pragma once

#include "Core/Support/ApplicationServices.h"

// Stands in for the application around the parts under test.
class ApplicationDouble : public ApplicationServices
{
public:
    bool online() const override { return isOnline; }
    NetworkType networkType() const override { return network; }
    CountryCode ipCountryCode() const override { return ipCountry; }
    CountryCode operatorCountryCode() const override { return operatorCountry; }
    QString deviceID() const override { return "a-device"; }
    void showLoading(const QString &message, std::function<void()> onClose) override
    {
        sheet = message;
        closed = std::move(onClose);
    }
    void hideLoading() override { sheet.clear(); }

    bool isOnline = true;
    NetworkType network = NetworkType::WiFi;
    CountryCode ipCountry, operatorCountry;
    QString sheet; // what the loading sheet says
    std::function<void()> closed;
};
