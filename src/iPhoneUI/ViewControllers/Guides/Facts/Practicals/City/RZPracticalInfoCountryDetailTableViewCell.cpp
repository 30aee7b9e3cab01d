/*
 * Lays out a city's facts as titles with values below them, in two columns on a card. The
 * constructor gathers each column's views through addFact(), which drops a fact that has nothing
 * to show, and then nests columns, card and cell. After that only the time can change: its label
 * is a member, while the other labels are known to the layout alone.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/City/RZPracticalInfoCountryDetailTableViewCell.h"

#include "Core/Localization/LabelText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/PracticalInfoCard.h"

namespace {

using Views = std::vector<std::shared_ptr<UIView>>;

std::shared_ptr<UILabel> valueLabel(const QString &value)
{
    return styledLabel(value, resvanaSubtitleThin(), resvanaNavyBlueColor(), 0);
}

void addFact(Views &column, const QString &title, const std::shared_ptr<UILabel> &value,
             const std::shared_ptr<UIView> &icon = nullptr)
{
    // An icon is enough to keep a fact: a socket with a glyph but neither name nor voltage still
    // gets its title.
    if (value->text().isEmpty() && !icon)
        return;
    // Held as a plain view, like the icon that may share a row with it.
    const std::shared_ptr<UIView> label = value;
    column.push_back(columnOf({styledLabel(title, resvanaSubtitle(), resvanaNavyBlueColor(), 0),
                               icon ? rowOf({icon, label}, 8, UIStackViewAlignment::Center) : label},
                              2));
}

std::shared_ptr<UIView> socketIcon(QChar glyph)
{
    if (glyph.isNull())
        return nullptr;
    const auto icon = labelWithCustomFont(cityGuideFontWithSize(44), glyph, resvanaNavyBlueColor());
    // The glyph keeps its own width, so the text beside it is what gives way in a narrow column.
    keepNaturalWidth(*icon);
    return icon;
}

} // namespace

RZPracticalInfoCountryDetailTableViewCell::RZPracticalInfoCountryDetailTableViewCell(const Facts &facts)
    : timezoneLabel_(valueLabel(facts.timezone))
{
    Views left, right;
    addFact(left, translatedStringForTag("ios_explorer_language"), valueLabel(startingWithCapital(facts.language)));
    // A prefix such as +46 must keep the order of its characters in a right-to-left language too.
    addFact(left, translatedStringForTag("ios_explorer_country_code"), valueLabel(keptLeftToRight(facts.countryCode)));
    addFact(left, facts.timezoneTitle, timezoneLabel_);
    addFact(right, translatedStringForTag("ios_explorer_currency"), valueLabel(facts.currency));
    // Name and voltage go on two lines. If one is missing, trimmed() removes the stray line break;
    // if both are, the text is empty and the fact depends on the icon.
    addFact(right, translatedStringForTag("ios_explorer_electrical_socket"),
            valueLabel(QStringList{facts.socketName, facts.socketVoltage}.join('\n').trimmed()),
            socketIcon(facts.socketGlyph));

    // Aligned at the top, because the columns can differ in height when facts are left out.
    const auto columns =
        rowOf({columnOf(std::move(left), 16), columnOf(std::move(right), 16)}, 32, UIStackViewAlignment::Top);
    // Both columns get half the width, whatever the length of their texts.
    columns->setDistribution(UIStackViewDistribution::FillEqually);
    const auto card = makePracticalInfoCard();
    addFillingSubview(*card, columns,
                      {practicalInfoPadding, practicalInfoPadding, practicalInfoPadding, practicalInfoPadding});
    addFillingSubview(*contentView(), card, {0, practicalInfoMargin, 1, practicalInfoMargin});
}

// Has a visible effect only if the time wasn't empty at construction, since addFact() otherwise
// never put the label into a column.
void RZPracticalInfoCountryDetailTableViewCell::setTimezone(const QString &text)
{
    timezoneLabel_->setText(text);
}
