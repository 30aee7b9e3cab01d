/*
 * Keeps the bar's controls in step with three inputs: the hotel, the total price and the wish
 * list. Both setters and the wish list notification end in updateViews(), which works everything
 * out again from the stored state, so they may come in any order. Taps leave the bar through the
 * router, the share presenter or the action given to the constructor.
 */
#include "iPadUI/Property/Page/RZHotelToolbarViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/WishlistRoutes.h"
#include "UI/Sharing/RZShareMessagePresenter.h"

// Picks the variant in viewDidLoad() and names the experiment of the goal in shareButtonAction();
// both must use the same name.
static constexpr const char *shareExperiment = "gta_share_hotel_button_ipad";

static std::shared_ptr<UIButton> makeToolbarButton(const UIFont &font, double width)
{
    auto button = std::make_shared<UIButton>();
    // The edges keep caps of 15 points and only the part between them stretches, so one image
    // serves the 240 and the 56 point buttons.
    button->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    button->setTitleColor(Qt::white);
    button->titleLabel()->setFont(font);
    activate({button->width() == width});
    return button;
}

RZHotelToolbarViewController::RZHotelToolbarViewController(std::function<void()> bookAction)
    : bookButton_(makeToolbarButton(resvanaTitleBold(), 240)),
      favouritesButton_(makeToolbarButton(resvanaFontWithSize(20), 56)),
      shareButton_(makeToolbarButton(resvanaFontWithSize(20), 56)),
      noteLabel_(styledLabel(resvanaSubtitle(), Qt::white))
{
    bookButton_->setAccessibilityIdentifier("book_now");
    bookButton_->onTap(std::move(bookAction));
    // hotel_ is read at the time of the tap, so the hotel set last is the one saved.
    favouritesButton_->onTap([this] { open(*this, SaveHotelRoute{hotel_, favouritesButton_}); });
    shareButton_->setTitle("ricon-share");
    shareButton_->onTap([this] { shareButtonAction(); });
}

void RZHotelToolbarViewController::viewDidLoad()
{
    const auto spacer = std::make_shared<UIView>();
    shareButton_->setHidden(trackVariant(shareExperiment) == 0);
    // The note keeps its natural width. The spacer has none of its own, so it takes up what is
    // left and pushes the icons and the note apart.
    noteLabel_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    view()->setBackgroundColor(resvanaNavyBlueColor());
    addFillingSubview(*view(), rowOf({favouritesButton_, shareButton_, spacer, noteLabel_, bookButton_}, 14),
                      {10, 20, 10, 20});
    // Fills the bar even if no setter has been called: without a hotel the book button is
    // disabled, and without a price the note is about fees.
    updateViews();
    // A tap on the favourites button doesn't change its look by itself; that follows from this
    // notification.
    wishListChanges_ = NotificationCenter::observe(RZWishListDidChange, [this](const auto &) { updateViews(); });
}

void RZHotelToolbarViewController::setHotel(const std::shared_ptr<Hotel> &hotel)
{
    hotel_ = hotel;
    updateViews();
}

void RZHotelToolbarViewController::setTotalPrice(const QString &price)
{
    totalPrice_ = price;
    updateViews();
}

void RZHotelToolbarViewController::updateViews()
{
    const bool isLoved = hotel_ && LovedHotels::current().hotelIsLoved(*hotel_);
    favouritesButton_->setImage(RZFavoritesIcon::imageForStatus(isLoved));
    favouritesButton_->setSelected(isLoved);
    setAccessibilityText(*favouritesButton_, "add_to_favorites");
    setAccessibilityText(*shareButton_, "share");
    // The price is enclosed so that its digits and currency keep their order inside a
    // right-to-left sentence.
    noteLabel_->setText(totalPrice_.isEmpty() ? translatedStringForTag("usp_no_fees")
                                              : localizedTotalPrice(bidiEnclose(totalPrice_)));
    showTranslation(*bookButton_, "book_now");
    // Has to come before the alpha, which reads the flag back: a hotel without rooms gives a
    // disabled button at 0.5.
    bookButton_->setEnabled(hotel_ && !hotel_->rooms().empty());
    bookButton_->setAlpha(bookButton_->isEnabled() ? 1 : 0.5);
}

void RZHotelToolbarViewController::shareButtonAction()
{
    // Counted at the tap, whether or not a message is sent afterwards.
    trackCustomGoal(1, shareExperiment);
    RZShareMessagePresenter(shareMessageForHotel(*hotel_, ShareSourcePage::SearchResults), *this)
        .showShareMessageFromView(shareButton_.get());
}
