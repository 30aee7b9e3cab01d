/*
 * Extends the ordinary row with a sold-out message and the time of the last reservation. Both
 * labels join the inherited column, and showTexts fills them after the base texts, so they follow
 * each change of hotel or marking.
 */
#include "iPadUI/Results/Cells/SmallHotelCell.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/UIStackView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPadUI/Results/Cells/HotelCellParts.h"
#include "iPadUI/Results/Cells/SoldoutVeil.h"

SmallHotelCell::SmallHotelCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : HotelCell(style, reuseIdentifier), soldOutLabel_(styledLabel(resvanaBodyBold(), resvanaRedColor(), 0)),
      lastReservationText_(styledLabel(resvanaBody(), resvanaRedColor(), 2))
{
    // The stamp is hidden because soldOutLabel_ gives the message in words.
    soldoutVeil_->stamp().setHidden(true);
    soldoutVeil_->setAlpha(0.5); // to keep the texts below readable
    // The base constructor has already filled the column, so these two end up below the price.
    column_->addArrangedSubview(soldOutLabel_);
    column_->addArrangedSubview(lastReservationText_);
}

void SmallHotelCell::showTexts(const Hotel &hotel, bool isMarked)
{
    HotelCell::showTexts(hotel, isMarked);
    // An empty text hides the label, so a reused row drops the message when its next hotel is
    // available.
    showText(*soldOutLabel_, hotel.soldout ? translatedStringForTag("soldout_message") : QString(), isMarked);
    showText(*lastReservationText_, hotel.soldout ? hotel.lastReservationText : QString(), isMarked);
}
