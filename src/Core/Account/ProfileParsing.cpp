#include "Core/Account/ProfileParsing.h"

#include "Core/DataModel/References/HotelFacility.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "FoundationExtensions/StringUtilities.h"

bool profileHasMultipleEmails()
{
    return trackVariant(tagForDevice("bb_multiple_emails_profile")) != 0;
}

namespace {

// From the response to the stored dictionary

// The server sends a single value without its list.
QVariantList asList(const QVariant &value)
{
    if (isNullValue(value))
        return {};
    const bool isList = value.typeId() == QMetaType::QVariantList || value.typeId() == QMetaType::QStringList;
    return isList ? value.toList() : QVariantList{value};
}

QVariantMap stringsForKeys(const QVariantMap &node, const QStringList &keys)
{
    return resultsForKeys(node, keys, [](const QVariantMap &values, const QString &key) {
        const QString text = stringRepresentationForKey(values, key);
        return text.isNull() ? QVariant() : text;
    });
}

QVariantList usableCards(const QVariantMap &node)
{
    QVariantList cards;
    for (QVariantMap card : arrayOfDictsForKey(node, "cc_details")) {
        const QString digits = stringRepresentationForKey(card, "last_digits");
        if (longLongForKey(card, "cc_id") == 0 || intForKey(card, "cc_type_id") == 0 || digits.isEmpty())
            continue;
        card["last_digits"] = digits.right(4); // this dictionary is written to disk
        cards << card;
    }
    return cards;
}

QVariantMap emailFlags(const QVariantMap &node)
{
    const qsizetype count = asList(node["email_address"]).size();
    const auto flags = [&](const char *key, bool fallback) {
        const QVariantList sent = asList(node[key]);
        return sent.size() == count ? sent : QVariantList(count, fallback);
    };
    return {{"email_is_business", flags("email_is_business", false)},
            {"email_verified", count == 1 ? QVariantList{true} : flags("email_verified", true)}};
}

QVariantMap businessTool(const QVariantMap &tool)
{
    QVariantMap stored{{"trips_per_year", longLongForKey(tool, "trips_per_year")},
                       {"is_admin", boolForKey(tool, "is_admin")},
                       {"is_user", boolForKey(tool, "is_user")}};
    for (const char *key : {"vat_number", "company_id", "created_on", "company_name", "company_email", "telephone",
                            "country", "city", "street", "zipcode"})
        stored[key] = stringRepresentationForKey(tool, key);
    return stored;
}

// From the stored dictionary to the profile

QString trimmedText(const QVariantMap &values, const QString &key)
{
    return trim(stringRepresentationForKey(values, key));
}

// The image loader also opens local schemes, which a response must not reach.
QUrl pictureURL(const QString &address)
{
    const QUrl url(address);
    return webURL(url);
}

QUrl avatarURL(const QVariantMap &details)
{
    if (!boolForKey(details, "available"))
        return {};
    if (boolForKey(details, "is_wechat_image"))
        return pictureURL(stringForKey(details, "url"));
    const QVariantMap urls = dictionaryForKey(details, "urls");
    const QStringList labels = urls.keys();
    if (labels.isEmpty())
        return {};
    const auto size = [](const QString &label) { return stringByRemovingNonDigits(label).toLongLong(); };
    const QString address = stringForKey(urls, *std::ranges::max_element(labels, {}, size));
    return address.contains("://") ? pictureURL(address) : ServerURLFunctions::staticAssetURL(address);
}

CreditCards storedCards(const QVariantMap &values, const QString &key)
{
    CreditCards cards;
    for (const QVariantMap &entry : arrayOfDictsForKey(values, key)) {
        if (auto card = CreditCard::decodeFromDictionary(entry))
            cards.push_back(std::move(card));
    }
    return cards;
}

RZUserProfileLumaroInfo lumaroInfo(const QVariantMap &status)
{
    RZUserProfileLumaroInfo info;
    info.isLumaro = boolForKey(status, "is_lumaro");
    info.isAspiringLumaro = boolForKey(status, "is_aspiring_lumaro");
    info.resvanasCount = std::max(0, intForKey(status, "resvanas_count"));
    info.resvanasCountLastYear = std::max(0, intForKey(status, "last_year_resvanas_count"));
    for (const QVariantMap &entry : arrayOfDictsForKey(status, "last_stayed_resvanas")) {
        const RZLumaroRelatedResvana stay{stringForKey(entry, "city_name"), stringForKey(entry, "checkout"),
                                          pictureURL(stringForKey(entry, "hotel_photo")),
                                          pictureURL(stringForKey(entry, "city_photo")),
                                          stringRepresentationForKey(entry, "hotelreservation_id")};
        if (stay.checkoutDate().isValid())
            info.aspiringLumaroExpiryDate = std::min(info.aspiringLumaroExpiryDate, stay.checkoutDate());
        info.lumaroRelatedResvanas.push_back(stay);
    }
    return info;
}

void readPerson(RZUserProfile &profile, const QVariantMap &values)
{
    profile.firstName = trimmedText(values, "first_name");
    profile.lastName = trimmedText(values, "last_name");
    profile.privateDisplayName = stringRepresentationForKey(values, "displayname");
    profile.nickNameForReviews = stringRepresentationForKey(values, "nickname");
    profile.dateOfBirth = QDate::fromString(stringForKey(values, "date_of_birth"), "yyyy-MM-dd");
    const QString gender = stringForKey(values, "gender");
    profile.gender = gender == "male" ? Gender::Male : gender == "female" ? Gender::Female : Gender::Unknown;
    profile.avatarImageUrl = avatarURL(dictionaryForKey(values, "avatar_details"));
    profile.phone = trimmedText(values, "telephone");
    profile.street = trimmedText(values, "street");
    profile.city = trimmedText(values, "city");
    profile.zipCode = trimmedText(values, "zipcode");
    profile.country = CountryCode(stringForKey(values, "country"));
    profile.isSubscribed = boolForKey(values, "is_subscribed");
}

void readEmails(RZUserProfile &profile, const QVariantMap &values)
{
    const QVariant addresses = values["email_address"];
    for (const QVariant &address : asList(addresses)) {
        if (isText(address))
            profile.allEmails << trim(address.toString());
    }
    if (isText(addresses) && profile.email().isEmpty())
        profile.allEmails.clear();

    const QVariantList business = arrayForKey(values, "email_is_business");
    const QVariantList verified = arrayForKey(values, "email_verified");
    const qsizetype count = profile.allEmails.size();
    if (business.size() != count || verified.size() != count || !profileHasMultipleEmails())
        return;
    const auto isSet = [](const QVariant &flag) { return numberValue<bool>(flag).value_or(false); };
    for (const QString &email : profile.allEmails) {
        const qsizetype first = profile.allEmails.indexOf(email);
        profile.emailAddresses.push_back(
            RZEmailAddress::withFlags(email, first == 0, isSet(business[first]), !isSet(verified[first])));
    }
}

void readSocialAccounts(RZUserProfile &profile, const QVariantMap &values)
{
    profile.facebookHasResvanaPassword = boolForKey(values, "fb_has_resvana_password");
    profile.facebookUserId = stringRepresentationForKey(values, "fb_userid");
    profile.facebookLink = stringForKey(values, "fb_link");
    for (const QVariant &provider : arrayForKey(values, "saproviders"))
        profile.socialAccountProviders << numberValue<int>(provider).value_or(0);
}

void readPreferences(RZUserProfile &profile, const QVariantMap &values)
{
    const QString smoking = stringForKey(values, "smoke_preference");
    if (smoking == "yes" || smoking == "no")
        profile.smokingPreference =
            smoking == "yes" ? RZUserProfile::Smoking::Smoking : RZUserProfile::Smoking::NonSmoking;

    constexpr qint64 facilityNotOffered = 96;
    const QVariantMap preferred = dictionaryForKey(values, "preferred");
    std::vector<qint64> offered;
    for (const QVariantMap &facility : arrayOfDictsForKey(preferred, "facility")) {
        const qint64 id = longLongForKey(facility, "id");
        if (id != 0 && id != facilityNotOffered)
            offered.push_back(id);
        if (id != 0 && boolForKey(facility, "is_selected"))
            profile.preferredFacilities << id;
    }
    profile.preferrableFacilities = HotelFacility::sortedUserPreferenceFacilityIds(std::move(offered));
    profile.minimumStarRating = std::clamp(intForKey(preferred, "star_rating_min"), 1, 5);
    if (RZOndrevoTracking::profileEstimatedBudgetRangeExperimentEnabled()) {
        profile.minimumBudgetRange = longLongForKey(values, "lower_price_bucket");
        profile.maximumBudgetRange = longLongForKey(values, "higher_price_bucket");
    }
}

void readCompany(RZUserProfile &profile, const QVariantMap &values)
{
    profile.isBusinessBooker = stringForKey(values, "preferred_travel_purpose") == "business";
    const QVariantMap tool = dictionaryForKey(values, "bbtool");
    const QVariantMap &company = tool.isEmpty() ? values : tool;
    profile.companyName = trimmedText(company, "company_name");
    profile.companyVAT = trimmedText(company, "vat_number");

    const QVariantMap address = tool.isEmpty() ? dictionaryForKey(values, "business_address") : tool;
    profile.companyCountry = CountryCode(trimmedText(address, "country"));
    profile.companyCity = trimmedText(address, "city");
    profile.companyZipCode = trimmedText(address, "zipcode");
    profile.companyStreet = trimmedText(address, "street");
    profile.companyPhone = trimmedText(address, "telephone");
    if (tool.isEmpty()) {
        profile.companyCreditCards = storedCards(values, "company_credit_cards");
        return;
    }

    profile.isBusinessToolUser = boolForKey(tool, "is_user");
    profile.isBusinessToolAdmin = boolForKey(tool, "is_admin");
    const QString email = trimmedText(tool, "company_email");
    profile.companyEmail = email.isEmpty() ? profile.email() : email;
    const QString id = trimmedText(tool, "company_id");
    profile.companyId = id.isEmpty() ? "0" : id;
    if (!stringForKey(tool, "created_on").isEmpty())
        profile.companyCreatedOn = dateTimeOrArrayForKey(tool, "created_on").toDateTime();
    profile.companyTripsPerYear = longLongForKey(tool, "trips_per_year");
}

} // namespace

QVariantMap userProfileFrom_GetProfileCall(const QVariantMap &response)
{
    const QVariantMap node = withoutNulls(response); // a property list can't hold them
    QStringList keys{"street",         "country",       "city",       "uid",           "email_address",
                     "first_name",     "last_name",     "telephone",  "zipcode",       "is_lumaro",
                     "avatar_details", "date_of_birth", "gender",     "is_subscribed", "smoke_preference",
                     "preferred",      "nickname",      "displayname"};
    if (RZOndrevoTracking::profileEstimatedBudgetRangeExperimentEnabled())
        keys << "lower_price_bucket"
             << "higher_price_bucket";
    QVariantMap stored = resultsForKeys(
        node, keys, [](const QVariantMap &values, const QString &key) { return valueOrArrayForKey(values, key); });
    stored.insert(stringsForKeys(node, {"preferred_travel_purpose", "company_name", "vat_number"}));

    if (const auto address = objectForKey<QVariantMap>(node, "business_address"))
        stored["business_address"] = stringsForKeys(*address, {"country", "city", "zipcode", "telephone", "street"});
    if (const QVariantList cards = usableCards(node); !cards.isEmpty())
        stored["cc_details"] = cards;
    if (const auto status = objectForKey<QVariantMap>(node, "detailed_lumaro_status"))
        stored["detailed_lumaro_status"] = *status;
    if (const auto facebook = objectForKey<QVariantMap>(node, "facebook_state")) {
        stored["fb_has_resvana_password"] = intForKey(*facebook, "has_resvana_password");
        stored["fb_userid"] = stringRepresentationForKey(*facebook, "id");
        stored["fb_link"] = stringForKey(*facebook, "link");
    }
    if (const auto groups = objectForKey<QVariantList>(node, "traveller_party"))
        stored["traveller_party"] = *groups;
    if (profileHasMultipleEmails())
        stored.insert(emailFlags(node));
    QVariantList providers = arrayForKey(node, "provider_id");
    providers.removeIf([](const QVariant &provider) { return !isNumber(provider); });
    stored["saproviders"] = providers;
    // An empty one means that the user doesn't belong to the tool.
    if (const QVariantMap tool = valueOrArrayForKey(node, "bbtool").toMap(); !tool.isEmpty())
        stored["bbtool"] = businessTool(tool);
    return stored;
}

std::shared_ptr<const RZUserProfile> userProfileFromDictionary(const QVariantMap &dictionary)
{
    bool isNumeric = false;
    const qint64 id = stringRepresentationForKey(dictionary, "uid").toLongLong(&isNumeric);
    if (!isNumeric)
        return nullptr;
    const auto profile = std::make_shared<RZUserProfile>();
    profile->userId = id;
    readPerson(*profile, dictionary);
    readEmails(*profile, dictionary);
    readSocialAccounts(*profile, dictionary);
    readPreferences(*profile, dictionary);
    readCompany(*profile, dictionary);
    profile->isLumaro = boolForKey(dictionary, "is_lumaro");
    profile->lumaroInfo = lumaroInfo(dictionaryForKey(dictionary, "detailed_lumaro_status"));
    profile->creditCards = storedCards(dictionary, "cc_details");
    profile->savedGroups = savedGroupsFromProfile(dictionary);
    return profile;
}
