/*
 * Stands in for the app's services so that tests can set the network and countries and watch the
 * loading sheet without a screen. Showing a sheet gives the caller two functions, one to hide it
 * and one to change its text, and leaves the tests one that acts as the cancel button. An empty
 * text means that no sheet is shown.
 */
#pragma once

#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Weak.h"

// Test double for ApplicationServices.
class ApplicationDouble : public Object, public ApplicationServices
{
public:
    bool online() const override { return isOnline; }
    NetworkType networkType() const override { return network; }
    CountryCode ipCountryCode() const override { return ipCountry; }
    CountryCode operatorCountryCode() const override { return operatorCountry; }
    QString deviceID() const override { return "a-device"; }
    LoadingToken showLoading(const QString &message, std::function<void()> cancelled) override
    {
        sheet = message;
        // The number ties these functions to their own sheet: after a second one is shown, hiding
        // the first leaves the text alone.
        const auto setText = guarded(this, [this, number = ++sheetsShown](const QString &text) {
            if (number == sheetsShown)
                sheet = text;
        });
        const auto hide = [setText] { setText(QString()); };
        closed = [hide, cancelled] {
            hide();
            if (cancelled)
                cancelled();
        };
        return {hide, setText};
    }
    LoadingToken showLoadingWithoutCancel(const QString &message) override { return showLoading(message, {}); }
    bool isLoading() const override { return !sheet.isEmpty(); }

    bool isOnline = true;
    NetworkType network = NetworkType::WiFi;
    CountryCode ipCountry, operatorCountry;
    QString sheet;                // the loading sheet's message
    std::function<void()> closed; // taps its cancel button
    int sheetsShown = 0;
};
