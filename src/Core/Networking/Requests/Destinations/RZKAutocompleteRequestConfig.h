#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKAutocompleteRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKAutocompleteRequestConfig(const QString &text) : text(text) {}
    QString receiver() const override { return "mobile.autocomplete"; }
    const Fields &fields() const override;

    QString text;
    quint8 showEndorsements = unset;
    quint8 showIfPopular = unset;
    quint8 timezones = unset;
    QString type;
    quint64 version = unset;
    quint8 weather = unset;
};
