#include "Core/Networking/Requests/RZKRequestConfig2.h"

const Fields &RZKRequestConfig2::fields() const
{
    using Self = RZKRequestConfig2;
    static const Fields table = RZKCommonRequestConfig::fields().with({
        field("offset", &Self::offset),
        field("rows", &Self::rows),
        field("show_test", &Self::showTest),
        field("test_mode", &Self::testMode),
    });
    return table;
}
