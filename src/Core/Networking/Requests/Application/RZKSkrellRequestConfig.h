#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// Uploads event log entries, as parallel lists. Not used yet.
class RZKSkrellRequestConfig : public RZKRequestConfig1
{
public:
    QString receiver() const override { return "mobile.skrell"; }
    const Fields &fields() const override;

    QVariantList data;
    QVariantList message;
    QVariantList timestamp;
    QVariantList type;
};
