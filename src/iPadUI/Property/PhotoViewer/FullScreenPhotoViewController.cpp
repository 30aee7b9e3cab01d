/*
 * Shows a hotel's photos full screen, with a pager, a strip of thumbnails, a caption and a bar
 * with two ways out. Pager and strip get the same photos in two sizes, so an index means the same
 * photo in both. The pager holds the current position, and showCurrentPhoto() brings the strip,
 * the index and the room details in line with it. Both ways out inform the delegate first and then
 * dismiss the screen.
 */
#include "iPadUI/Property/PhotoViewer/FullScreenPhotoViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/Photos/PhotoPair.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPadUI/Property/PhotoViewer/RZHotelRoomPhotoDetailsView.h"

// Both sizes are read from the same pairs, which gives the lists equal length and order. The
// member pointer selects the size.
static std::vector<PhotoURL> photosInSize(const Hotel &hotel, PhotoURL PhotoPair::*size)
{
    std::vector<PhotoURL> photos;
    for (const PhotoPair &pair : pairPhotos(hotel.pictureFullURLs, hotel.pictureHighResURLs))
        photos.push_back(pair.*size);
    return photos;
}

std::vector<PhotoURL> FullScreenPhotoViewController::thumbnailsOf(const Hotel &hotel)
{
    return photosInSize(hotel, &PhotoPair::small);
}

FullScreenPhotoViewController::FullScreenPhotoViewController(std::shared_ptr<const Hotel> hotel, int startIndex,
                                                             Weak<FullScreenPhotoViewControllerDelegate> delegate)
    : theHotel_(std::move(hotel)), delegate_(std::move(delegate)),
      detailsView_(std::make_shared<RZHotelRoomPhotoDetailsView>())
{
    // makeTopBar() reads this title for the name in the bar, so it has to be set before the view
    // loads.
    setTitle(theHotel_->localizedName());
    thePhotoView_->setPhotoURLs(photosInSize(*theHotel_, &PhotoPair::large));
    // Follows the photos it refers to and precedes the delegate, so that setting the start
    // position doesn't call back into a controller that is still being built.
    thePhotoView_->setCurrentIndex(startIndex);
    thePhotoView_->setDelegate(this);
    photoThumbnailsView_->showSelection = true;
    photoThumbnailsView_->selectionColor = resvanaGrayColor04();
    // The pager isn't mirrored, and the two must run in the same direction.
    photoThumbnailsView_->setSemanticContentAttribute(UISemanticContentAttribute::ForceLeftToRight);
    photoThumbnailsView_->setPhotoURLs(thumbnailsOf(*theHotel_));
    photoThumbnailsView_->setDelegate(this);
}

void FullScreenPhotoViewController::viewDidLoad()
{
    arrange();
    // Also starts the timer that hides the index.
    showCurrentPhoto();
}

void FullScreenPhotoViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Hotel Photo Browser Full Screen View");
}

void FullScreenPhotoViewController::arrange()
{
    constexpr double thumbnailsHeight = 150, gap = 6;
    UIView &root = *view();
    const auto topBar = makeTopBar();
    const auto caption = columnOf({detailsView_, theIndexLabel_});
    // The caption lies over the photo; without this it would catch the taps and swipes meant for
    // the pager.
    caption->setUserInteractionEnabled(false);
    root.setBackgroundColor(Qt::black);
    // Takes the colour of the index label, so that the two parts of the caption look like one.
    detailsView_->setBackgroundColor(theIndexLabel_->backgroundColor());
    addConstrainedSubviews(root, {topBar, thePhotoView_, caption, photoThumbnailsView_});
    // The bar overlaps the top of the photo view, which was added after it and would otherwise
    // cover its buttons.
    root.bringSubviewToFront(topBar.get());
    for (UIView *row : std::initializer_list<UIView *>{topBar.get(), thePhotoView_.get(), caption.get()})
        activate({row->leading() == root.leading(), row->trailing() == root.trailing()});
    // The thumbnails take 150 points and have a gap of 6 above and below, so the photo ends 162
    // points above the bottom.
    activate({
        topBar->top() == root.top(),
        thePhotoView_->top() == root.top(),
        thePhotoView_->bottom() == photoThumbnailsView_->top() - gap,
        caption->bottom() == thePhotoView_->bottom(),
        theIndexLabel_->height() == PhotoIndexBadge::defaultSize.height(),
        photoThumbnailsView_->leading() == root.leading() + gap,
        photoThumbnailsView_->trailing() == root.trailing() - gap,
        photoThumbnailsView_->bottom() == root.bottom() - gap,
        photoThumbnailsView_->height() == thumbnailsHeight,
    });
}

std::shared_ptr<UIView> FullScreenPhotoViewController::makeTopBar()
{
    const auto close = std::make_shared<UIButton>();
    close->titleLabel()->setFont(resvanaFontWithSize(30));
    close->setTitle(IconGlyph::cancel);
    close->setTitleColor(Qt::white);
    setAccessibilityText(*close, "close");
    close->onTap([this] { actionClose(); });

    const auto name = styledLabel(title(), resvanaTitleBold(), Qt::white);
    name->setTextAlignment(TextAlignment::Center);

    const auto book = std::make_shared<RZRoundedRectButton>(Qt::white, resvanaBrightBlueColor());
    book->titleLabel()->setFont(resvanaTitleBold());
    showTranslation(*book, "book_now");
    book->onTap([this] { backToRoomsSelection(); });

    auto bar = withMargins(rowOf({close, name, book}, 10), {10, 10, 10, 10});
    bar->setBackgroundColor(colorWithHexColor(0, 0.5F));
    // The name gets the rest of the width: of 1024 points, margins and gaps take 40 and the
    // buttons 316, which leaves 668.
    activate({bar->height() == 60, close->width() == 40, book->width() == 276});
    return bar;
}

void FullScreenPhotoViewController::showCurrentPhoto()
{
    const std::vector<PhotoURL> &photos = thePhotoView_->photoURLs();
    const int index = currentPhotoIndex();
    // A hotel without photos must not be indexed. It is treated like a photo that belongs to no
    // room, and the details view gets null below.
    const QString roomId = photos.empty() ? QString() : photos[index].roomId;
    photoThumbnailsView_->setSelectedIndex(index);
    // Positions are shown from 1: index 0 of 12 photos is given as 1 and 12.
    theIndexLabel_->showPosition(index + 1, std::ssize(photos));
    detailsView_->setRoom(roomId.isEmpty() ? nullptr : roomBlockWithRoomId(*theHotel_, roomId).get());
    // Each new photo brings the index back and starts its time again.
    setControlsHidden(false);
}

void FullScreenPhotoViewController::setControlsHidden(bool hidden)
{
    constexpr double secondsShown = 3;
    controlsHidden_ = hidden;
    // Assigning replaces a running timer. If the photo changes after 2 seconds, the index is
    // hidden 3 seconds after that change, not 1. Hiding leaves an empty subscription, so no
    // further timer follows.
    controlTimer_ = hidden ? Subscription() : Clock::after(secondsShown, [this] { setControlsHidden(true); });
    // Only the index fades; the bar and the room details stay.
    UIView::animate(0.3, [&] { theIndexLabel_->setAlpha(hidden ? 0 : 1); });
}

// The escape gesture of VoiceOver acts like the close button, and true reports it as handled.
bool FullScreenPhotoViewController::accessibilityPerformEscape()
{
    actionClose();
    return true;
}

void FullScreenPhotoViewController::actionClose()
{
    EventLog::skrell("user_clicked_close_in_photo_browser_ipad");
    GoogleAnalyticsHelper::trackEvent("tap", "full_screen_photo_browser", "close_button");
    // The delegate gets the index of the photo viewed last, which may differ from the one the
    // screen was opened with.
    if (delegate_)
        delegate_->dismissAndShowPhotoAtIndex(currentPhotoIndex());
    dismissViewController(true);
}

void FullScreenPhotoViewController::backToRoomsSelection()
{
    EventLog::skrell("user_clicked_book_now_in_photo_browser_ipad");
    GoogleAnalyticsHelper::trackEvent("tap", "full_screen_photo_browser", "book_now");
    // The screen closes even if the delegate is gone; only the scroll to the rooms is left out
    // then.
    if (delegate_)
        delegate_->dismissAndScrollToRooms();
    dismissViewController(true);
}
