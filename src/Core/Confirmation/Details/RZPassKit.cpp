#include "Core/Confirmation/Details/RZPassKit.h"

#include "Core/Confirmation/Details/RZKWalletPassRequestConfig.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Responses/RZJSONDictionary.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Documents/PersonalApps.h"

#include <QJsonDocument>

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
    return backend().send<RZJSONDictionary>(
        request, [completion = std::move(completion)](const auto &response, const Error &error) {
            const QVariantMap pass = dictionaryForKey(orEmpty(response).dictionary, "pass");
            if (pass.isEmpty())
                return completion({}, error ? error : Error("WalletPass", 1));
            completion(QJsonDocument::fromVariant(pass).toJson(), {});
        });
}
