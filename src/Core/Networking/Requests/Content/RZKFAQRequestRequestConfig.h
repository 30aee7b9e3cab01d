#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKFAQRequestRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.FAQRequest"; }
};
