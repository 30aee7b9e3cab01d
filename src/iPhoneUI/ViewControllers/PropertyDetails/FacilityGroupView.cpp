/*
 * Lays out one facility group: a glyph chosen by the ID of the group's type, the type's name as a
 * heading, and the facilities below in one or two columns. The constructor reads the group once
 * and keeps no reference to it, so a changed or newly translated group needs a new view.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/FacilityGroupView.h"

#include "Core/DataModel/Hotel/HotelFacilities.h"
#include "Core/Localization/RZCJKMarketsHelper.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/TextSizeConstraint.h"

static QString facilityIconGlyphForFacilityID(qint64 group)
{
    // By group ID, from 1.
    static constexpr QChar glyphs[] = {
        IconGlyph::boldCheck,  IconGlyph::hiking,      IconGlyph::roomService,  IconGlyph::tree,
        IconGlyph::shower,     IconGlyph::bed,         IconGlyph::restaurant,   IconGlyph::boldCheck,
        IconGlyph::television, IconGlyph::family,      IconGlyph::wifi,         IconGlyph::steamingPot,
        IconGlyph::sofa,       IconGlyph::pets,        IconGlyph::wheelchair,   IconGlyph::parking,
        IconGlyph::key,        IconGlyph::broom,       IconGlyph::presentation, IconGlyph::building,
        IconGlyph::pool,       IconGlyph::bus,         IconGlyph::spa,          IconGlyph::safe,
        IconGlyph::shopping,   IconGlyph::thermometer, IconGlyph::suitcase,     IconGlyph::skier,
        IconGlyph::boldCheck};
    // IDs count from 1 and the array from 0, so ID 11 reads glyphs[10], the wifi icon. The table
    // has 29 entries; ID 0, a negative one or 30 and above gives an empty string, and the icon
    // label stays blank.
    return group >= 1 && group <= std::ssize(glyphs) ? QString(glyphs[group - 1]) : QString();
}

static std::shared_ptr<UIView> facilityColumn(const QStringList &texts)
{
    const auto column = columnOf({}, RZCJKMarketsHelper::isCJKMarket() ? 8 : 4);
    for (const QString &text : texts) {
        const auto label = styledLabel(text, resvanaBody(), Qt::black, 0);
        column->addArrangedSubview(label);
    }
    return column;
}

// The short names of Chinese, Japanese and Korean fit side by side.
static std::shared_ptr<UIView> facilityColumns(const FacilityGroup &group)
{
    // A policy goes in as the first line, and such a group keeps a single column in every market.
    if (!group.policy.isEmpty())
        return facilityColumn(QStringList(group.policy) + group.facilities);
    // Half plus one, so the first column is the longer one: 5 facilities split into 3 and 2, and 4
    // into 3 and 1. With 2 the first column would take both, so the check below falls back to one
    // column. That check also keeps first and sliced within the list when it is empty.
    const qsizetype inFirstColumn = group.facilities.size() / 2 + 1;
    if (!RZCJKMarketsHelper::isCJKMarket() || inFirstColumn >= group.facilities.size())
        return facilityColumn(group.facilities);
    const auto columns = rowOf(
        {facilityColumn(group.facilities.first(inFirstColumn)), facilityColumn(group.facilities.sliced(inFirstColumn))},
        20, UIStackViewAlignment::Top);
    // Gives both columns the same width, whatever the length of their texts.
    columns->setDistribution(UIStackViewDistribution::FillEqually);
    return columns;
}

FacilityGroupView::FacilityGroupView(const FacilityGroup &group)
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(15), facilityIconGlyphForFacilityID(group.type->ID()),
                                          resvanaNavyBlueColor());
    const auto title = styledLabel(group.type->string(), resvanaSubtitle(), resvanaNavyBlueColor(), 0);
    // Lets a screen reader announce the name as a heading and jump from group to group.
    title->setAccessibilityTraits(TraitHeader);
    const auto texts = columnOf({title, facilityColumns(group)}, 8);
    // The inset of 39 keeps the texts clear of the icon, which starts 15 from the leading edge.
    addFillingSubview(*this, texts, {20, 39, 20, 15});
    addConstrainedSubviews(*this, {icon});
    // Centres the icon on the first line of the title, even if the title wraps. The offset is a
    // function, not a number, because the line height depends on the text size.
    activate({icon->leading() == leading() + 15,
              withTextSize(icon->centerY() == title->top(), [] { return resvanaSubtitle().lineHeight() / 2; })});
}
