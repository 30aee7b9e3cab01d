/*
 * Makes the cell that holds the sign-out button, building both anew on each request. A tap runs
 * the block that is stored at that moment, so the block can be replaced without reloading the
 * table.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Sections/RZUserProfileLogoutDataSource.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<UITableViewCell> RZUserProfileLogoutDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                               const IndexPath &)
{
    const auto button =
        std::make_shared<RZRoundedRectButton>(Qt::white, resvanaBrightBlueColor(), resvanaNavyBlueColor(), 4);
    button->titleLabel()->setFont(resvanaBodyBold());
    button->setTitle(translatedStringForTag("logout"));
    // The block is copied before the call, so it survives even if it replaces the stored one while
    // running. An empty block makes the tap do nothing.
    button->onTap(guarded(this, [this] {
        if (const auto logout = logoutBlock_)
            logout();
    }));

    auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->setBackgroundColor(Qt::transparent);
    // A cell that was itself an accessibility element would hide the button inside it from screen
    // readers.
    cell->setIsAccessibilityElement(false);
    addConstrainedSubviews(*cell->contentView(), {button});
    // Centred in the row of 80, the button of 45 leaves 17.5 above and below.
    activate({
        button->leading() == cell->contentView()->leading() + 15,
        button->trailing() == cell->contentView()->trailing() - 15,
        button->centerY() == cell->contentView()->centerY(),
        button->height() == 45,
    });
    return cell;
}
