#pragma once

#include "Core/Support/ApplicationServices.h"

// Test double for ApplicationServices.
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
    QString sheet; // the loading sheet's message
    std::function<void()> closed;
};
