/*
 * Builds a row of three icon buttons that forward taps to a delegate. One local function makes all
 * of them, pairing a glyph and a caption with the delegate method to call. Only the favourite
 * button is kept as a member, since its icon and accessibility state change later.
 */
#include "iPhoneUI/ViewControllers/Results/Card/HotelCellSwipeView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Platform/Controls/UIControl.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// An icon above its caption.
class HotelCellSwipeView::ActionButton : public UIControl
{
public:
    ActionButton(const QString &glyph, const QString &title)
        : icon(labelWithCustomFont(resvanaFontWithSize(30), glyph, Qt::white))
    {
        const auto caption = styledLabel(title, resvanaSubtitleMedium(), Qt::white);
        caption->setMinimumScaleFactor(0.7);
        const auto column = columnOf({icon, caption}, 6, UIStackViewAlignment::Center);
        // Lets touches pass through the icon and caption to the button itself.
        column->setUserInteractionEnabled(false);
        addFillingSubview(*this, column, {12, 4, 12, 4});
        setAccessibilityLabel(title);
        setAccessibilityTraits(TraitButton);
    }

    // Reachable from the outer view, which swaps the glyph when the favourite state changes.
    const std::shared_ptr<UILabel> icon;

private:
    void stateChanged() override { setAlpha(isHighlighted() ? 0.5 : 1); }
};

HotelCellSwipeView::HotelCellSwipeView(Weak<HotelCellSwipeViewDelegate> delegate)
{
    using Delegate = HotelCellSwipeViewDelegate;
    // The action is a pointer to a delegate method, so a new button needs only a glyph, a title
    // and a method.
    const auto makeButton = [&](const QString &glyph, TranslationTag title, void (Delegate::*action)()) {
        const auto button = std::make_shared<ActionButton>(glyph, translatedStringForTag(title));
        button->onTap([delegate, action] {
            // The delegate is held weakly and checked at each tap, so a tap after it is gone does
            // nothing.
            if (delegate)
                (delegate.get()->*action)();
        });
        return button;
    };
    // Read once, so the caption keeps its wording for the life of this view.
    const bool usesWishlists = WishListService::instance()->useWishlist();
    favoriteButton_ = makeButton("ricon-olheart", usesWishlists ? "swipe_wishlist"_tag : "swipe_favourite"_tag,
                                 &Delegate::actionFavorite);
    const auto row = rowOf({favoriteButton_, makeButton("ricon-share", "share"_tag, &Delegate::actionShare),
                            makeButton("ricon-close", "swipe_hide"_tag, &Delegate::actionRemove)});
    row->setDistribution(UIStackViewDistribution::FillEqually);
    addConstrainedSubviews(*this, {row});
    // The row stays centred at a fixed 288 points, however wide the card is.
    activate({row->centerX() == centerX(), row->centerY() == centerY(), row->width() == 288});
    setBackgroundColor(resvanaBrightBlueColor());
}

void HotelCellSwipeView::setIsFavorite(bool isFavorite)
{
    favoriteButton_->icon->setText(isFavorite ? "ricon-heart" : "ricon-olheart");
    // This replaces the whole set of traits, so the button trait has to be given again.
    favoriteButton_->setAccessibilityTraits(TraitButton | (isFavorite ? TraitSelected : TraitNone));
}
