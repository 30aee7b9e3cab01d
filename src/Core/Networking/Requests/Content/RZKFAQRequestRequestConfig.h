#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKFAQRequestRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.FAQRequest"; }
};
