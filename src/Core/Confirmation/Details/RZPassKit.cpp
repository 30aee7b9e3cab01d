/*
 * Decides whether a wallet pass can be offered for a stay and produces the pass file from server
 * values. The availability checks and the button title read the wallet kind of the current
 * personal apps, so they agree with each other. downloadPass sends the reservation number and PIN,
 * and its callback hands the returned values to walletPass.
 */
#include "Core/Confirmation/Details/RZPassKit.h"

#include "Core/Confirmation/Details/RZKWalletPassRequestConfig.h"
#include "Core/Confirmation/Details/WalletPass.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Responses/RZJSONDictionary.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Documents/PersonalApps.h"

bool RZPassKit::canUseWalletOrPassbook()
{
    return PersonalApps::current().wallet != PersonalApps::Wallet::None;
}

bool RZPassKit::canAddPassFor(const RZCompletedResvana &resvana)
{
    return canUseWalletOrPassbook() && !resvana.cancelled && !resvana.isPast();
}

bool RZPassKit::isWalletSupported()
{
    return PersonalApps::current().wallet == PersonalApps::Wallet::Wallet;
}

QString RZPassKit::addPassTitle()
{
    return translatedStringForTag(isWalletSupported() ? "ios_add_to_wallet"_tag : "add_to_passbook"_tag);
}

RequestHandle RZPassKit::downloadPass(const RZCompletedResvana &resvana,
                                      std::function<void(const QByteArray &, const Error &)> completion)
{
    RZKWalletPassRequestConfig request;
    request.bn = resvana.resvana_id;
    request.pincode = resvana.resvana_pincode;
    // walletPass needs a zone to find where days start and end, so an invalid one is replaced by
    // UTC.
    const QTimeZone zone = resvana.hotelTimeZone.isValid() ? resvana.hotelTimeZone : QTimeZone::utc();
    // Location and zone are captured by value, so the callback doesn't need the reservation to
    // outlive this call.
    return backend().send<RZJSONDictionary>(
        request,
        [completion = std::move(completion), place = orEmpty(resvana.hotel).location, zone](const auto &response,
                                                                                            const Error &error) {
            const QVariantMap values = dictionaryForKey(orEmpty(response).dictionary, "pass");
            const QByteArray pass = values.isEmpty() ? QByteArray() : walletPass(values, place, zone);
            // A request that succeeds without giving a usable pass is reported as an error of its
            // own; an error from the request is passed on unchanged.
            completion(pass, pass.isEmpty() && !error ? Error("WalletPass", 1) : error);
        });
}
