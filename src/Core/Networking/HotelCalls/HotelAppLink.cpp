/*
 * Inserts "app_link/" after the configured web host: "/host/page" becomes "/host/app_link/page".
 * Addresses on other hosts stay unchanged.
 */
#include "Core/Networking/HotelCalls/HotelAppLink.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/RZServerConfigurationManager.h"

QString hotelAppLinkURL(const Hotel &hotel)
{
    const QString host = '/' + RZServerConfigurationManager::serverConfiguration()->webUrl.host() + '/';
    return QString(hotel.hotelURL).replace(host, host + "app_link/");
}
