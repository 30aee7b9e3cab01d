/*
 * Picks one partner programme from a server response and supplies its texts and images.
 * fromResponse() yields a programme only if it has both an ID and a code. From then on
 * providerCode drives the rest: it is part of the translation tags and of the paths to the default
 * images, which stand in where the server gave no usable URL.
 */
#include "Core/Bonus/BonusProgram.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"
#include "Platform/Views/UIScreen.h"

namespace {

// The server chooses the partner, so these tags can't be literals.
QString partnerText(const QString &code, const char *suffix)
{
    const QString tag = "bb_airline_" + code + '_' + suffix;
    return ResvanaI18N::instance()->translationForTag(tag);
}

QUrl defaultImageURL(const QString &code, const char *name, const char *variant, const char *extension)
{
    const UIScreen &screen = UIScreen::main();
    return ServerURLFunctions::staticAssetURL(QString("/static/img/bb/%1/ios/%2_%3%4@%5x.%6")
                                                  .arg(QUrl::toPercentEncoding(code, {}, "."), name,
                                                       QString::number(qRound(screen.bounds().width())), variant,
                                                       QString::number(qRound(screen.scale())), extension));
}

} // namespace

std::optional<BonusProgram> BonusProgram::fromResponse(const QVariant &response)
{
    const auto priority = [](const QVariant &reward) { return longLongForKey(reward.toMap(), "priority"); };
    const QVariantList rewards = arrayForKey(response.toMap(), "available_rewards");
    const auto best = std::ranges::max_element(rewards, {}, priority);
    // The first of equal priorities wins, and a negative one is never used: priorities 3, 3 and -1
    // give the first reward, -1 alone gives none.
    if (best == rewards.end() || priority(*best) < 0)
        return {};
    const QVariantMap reward = best->toMap();
    // A negative banner position is raised to 0 before the cast, because size_t would turn -1 into
    // a huge number.
    const BonusProgram program{.providerID = longLongForKey(reward, "partner_id"),
                               .providerCode = stringForKey(reward, "name"),
                               .bannerPosition = size_t(std::max<qint64>(0, longLongForKey(reward, "banner_position"))),
                               .logoURL = webURL(stringForKey(reward, "logo_image_url")),
                               .bannerURL = webURL(stringForKey(reward, "banner_image_url"))};
    return program.providerID != 0 && !program.providerCode.isEmpty() ? std::optional(program) : std::nullopt;
}

QString BonusProgram::providerName() const
{
    return partnerText(providerCode, "name");
}

QString BonusProgram::programName() const
{
    return partnerText(providerCode, "program_name");
}

QString BonusProgram::pointName() const
{
    return partnerText(providerCode, "point_name");
}

QString BonusProgram::pointNameForCount(qint64 count) const
{
    // Only this partner's point name has plural forms.
    if (providerCode == u"american_airlines")
        return pluralizedStringForTag("bb_airline_american_airlines_point_name", count);
    return pointName();
}

QString BonusProgram::pointTitle() const
{
    return partnerText(providerCode, "point_name_no_exc");
}

QString BonusProgram::bannerText() const
{
    return translatedStringForTag("bb_airline_banner_format", programName(), pointName());
}

QUrl BonusProgram::logoPath() const
{
    return logoURL.isEmpty() ? defaultImageURL(providerCode, "logo", "", "png") : logoURL;
}

QUrl BonusProgram::bannerPath() const
{
    // Only the default banner has a right-to-left variant; the server's image is used in both
    // directions.
    const char *direction = RZSettings::shared()->isRTL() ? "_rtl" : "";
    return bannerURL.isEmpty() ? defaultImageURL(providerCode, "banner", direction, "jpg") : bannerURL;
}
