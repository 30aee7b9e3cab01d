#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/RZGuideLandingPageHeaderTableViewCell.h"

#include "Core/Localization/Strings/GuideStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/GuideGlyph.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"

namespace {

QString greetingFor(const CityGuide &guide)
{
    return guide.isSuburbGuide() ? localizedIosGuidesSuburbsLpSub(guide.resvana->guideCityName)
                                 : localizedIosGuidesLpSayHelloHeader(QString()).trimmed();
}

// A glyph above its name.
std::shared_ptr<UIView> sectionButton(QChar glyph, const QString &title, std::function<void()> tapped)
{
    const auto icon = labelWithCustomFont(cityGuideFontWithSize(72), glyph, QColor(255, 255, 255, 230));
    const auto name = styledLabel(resvanaSubtitleLight(), Qt::white);
    name->setMinimumScaleFactor(0.5);
    name->setText(title);
    name->setTextAlignment(TextAlignment::Center);
    const auto content = columnOf({icon, name}, 0, UIStackViewAlignment::Center);
    content->setUserInteractionEnabled(false);

    const auto button = std::make_shared<UIButton>();
    addFillingSubview(*button, content);
    button->setAccessibilityLabel(title);
    button->onTap(std::move(tapped));
    return button;
}

} // namespace

RZGuideLandingPageHeaderTableViewCell::RZGuideLandingPageHeaderTableViewCell(const CityGuide &guide,
                                                                             const Actions &actions)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    const auto smallTitle = styledLabel(greetingFor(guide), resvanaTitleThin(), Qt::white);
    const auto cityName = styledLabel(guide.city.cityName, systemFontOfScaledSize(56, UIFontWeight::Thin), Qt::white);
    cityName->setMinimumScaleFactor(0.5);

    const auto buttons = rowOf(
        {sectionButton(GuideGlyph::attractions, translatedStringForTag("ios_welcome_attractions"),
                       actions.landmarksTapped),
         sectionButton(GuideGlyph::secrets, translatedStringForTag("ios_welcome_city_secrets"), actions.secretsTapped),
         sectionButton(GuideGlyph::map, translatedStringForTag("map_title"), actions.offlineMapsTapped)},
        8, UIStackViewAlignment::Top);
    buttons->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*contentView(), columnOf({columnOf({smallTitle, cityName}), buttons}, 24), {32, 16, 24, 16});
}
