#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/RZGuideLandingPageDetailDisclosureTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/Chevrons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZGuideLandingPageDetailDisclosureTableViewCell::RZGuideLandingPageDetailDisclosureTableViewCell(
    QChar glyph, const QString &title, const QString &subtitle)
{
    const QColor dimmedWhite(255, 255, 255, 178);
    const auto icon = labelWithCustomFont(cityGuideFontWithSize(56), glyph, dimmedWhite);
    icon->setTextAlignment(TextAlignment::Center);
    const auto titleLabel = styledLabel(title, resvanaHeading2Light(), Qt::white, 0);
    const auto subtitleLabel = styledLabel(subtitle, resvanaSubtitleLight(), Qt::white, 0);
    const auto chevron = labelWithCustomFont(resvanaFontWithSize(16), forwardChevron(), dimmedWhite);
    chevron->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    addFillingSubview(*contentView(),
                      rowOf({icon, columnOf({titleLabel, subtitleLabel}), chevron}, 16, UIStackViewAlignment::Center),
                      {12, 16, 12, 16});
    activate({icon->width() == 56});
}
