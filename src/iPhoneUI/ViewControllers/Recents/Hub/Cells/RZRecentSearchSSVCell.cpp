/*
 * Shows a recent search through a layout bound to named values. The constructor loads the view,
 * for which makeLayout() is the layout shipped with the app, and setRecentSearch() then fills in
 * the values and binds them again. The names in the layout and in setRecentSearch() have to match.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/Cells/RZRecentSearchSSVCell.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/DataModel/Search/RZRecentSearch.h"
#include "Core/Localization/RZSettings.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "UI/ServerDrivenViews/BoundLabel.h"

const SSVShippedLayout RZRecentSearchSSVCell::shippedLayout("RZRecentSearchSSVCell",
                                                            &RZRecentSearchSSVCell::makeLayout);

RZRecentSearchSSVCell::RZRecentSearchSSVCell(const QString &reuseIdentifier)
    : SSVTableViewCell("RZRecentSearchSSVCell", UITableViewCellStyle::Default, reuseIdentifier)
{
    loadServerSideView();
    setAutomaticLayoutDirectionChangeEnabled(*this, true);
}

const Fields &RZRecentSearchSSVCell::fields() const
{
    // Extends the base class's table and is built once for all cells, so it holds pointers to
    // members and nothing of a single cell.
    static const Fields table = SSVTableViewCell::fields().with({
        field("rightChevron", &RZRecentSearchSSVCell::rightChevron_),
    });
    return table;
}

std::shared_ptr<UIView> RZRecentSearchSSVCell::makeLayout()
{
    const auto texts =
        columnOf({boundLabel("destinationName", resvanaBoldBubble(), resvanaNavyBlueColor()),
                  boundLabel("recentSearch.checkinStringLong", resvanaBody(), resvanaGrayColor01()),
                  boundLabel("recentSearch.checkoutAndNightsString", resvanaBody(), resvanaGrayColor01()),
                  boundLabel("guestsText", resvanaBody(), resvanaGrayColor())},
                 3);
    rightChevron_ = labelWithCustomFont(resvanaFontWithSize(16), "ricon-rightchevron", resvanaGrayColor03());
    keepNaturalWidth(*rightChevron_);
    return withMargins(rowOf({texts, rightChevron_}, 8, UIStackViewAlignment::Center), {12, 16, 12, 12});
}

void RZRecentSearchSSVCell::setRecentSearch(const std::shared_ptr<const RZRecentSearch> &search)
{
    boundObjects()->set("recentSearch", search);
    boundObjects()->set("destinationName", orEmpty(search->destination()).displayName());
    boundObjects()->set("guestsText", localizedDescriptionString(search->guestInfo()));
    // Comes after all three values are set, so that the labels don't mix two searches in a reused
    // cell.
    rebindProperties();
    // The chevron is null until a layout has provided one. It points right, so it is hidden in
    // right-to-left languages.
    if (rightChevron_)
        rightChevron_->setHidden(RZSettings::shared()->isRTL());
}
