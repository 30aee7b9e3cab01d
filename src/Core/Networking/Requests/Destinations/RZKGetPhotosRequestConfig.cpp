#include "Core/Networking/Requests/Destinations/RZKGetPhotosRequestConfig.h"

const Fields &RZKGetPhotosRequestConfig::fields() const
{
    static const Fields table = RZKRequestConfig2::fields().with({field("json", &RZKGetPhotosRequestConfig::json)});
    return table;
}
