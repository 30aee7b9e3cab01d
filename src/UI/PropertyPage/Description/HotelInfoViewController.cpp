/*
 * Shows a property's text as a web page above a booking bar. The text, its size and an optional
 * heading come together in loadHTML, which runs when the screen appears and again when the text or
 * size changes while it is visible. The page is emptied when the screen goes away, so appearing
 * must load it anew.
 */
#include "UI/PropertyPage/Description/HotelInfoViewController.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Policies/HotelPolicies.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Web/UIWebView.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/PropertyPage/CallToActionBar.h"
#include "UI/PropertyPage/Description/PropertyHTML.h"
#include "UI/PropertyPage/PropertyAlerts.h"
#include "UI/ViewUtilities/ImageDrawing.h"

// fontSize_ is an index into this list, so it must stay below the list's length.
static constexpr std::array infoTextScales{1.0, 1.25, 1.45};

static QString hotelImagePath(const Hotel &hotel)
{
    const QUrl photo = mainPicture90URL(hotel).URL;
    if (ApplicationServices::shared().online() && !photo.isEmpty())
        return photo.toString(QUrl::FullyEncoded);
    // Offline or without a photo, the picture is embedded in the page itself and needs no request.
    return dataUriForHTML(UIImage::named("placeholderroomsnew1"));
}

static QString nameAndPhotoHTML(const Hotel &hotel, double fontSize)
{
    // One arg call fills all three places in a single pass. With chained calls, a "%2" inside a
    // name or an encoded address could be taken for a placeholder.
    return QString(R"(<p style="font-size: %1px; font-weight: bold; color: #0896ff;">%2</p>)"
                   R"(<p><img src="%3" width="90" height="90"/></p>)")
        .arg(QString::number(std::round(fontSize * 1.5)), htmlFromText(hotel.localizedName()),
             htmlFromText(hotelImagePath(hotel)));
}

HotelInfoViewController::HotelInfoViewController()
{
    setEdgesForExtendedLayout({});
    setPreferredContentSize({415, 600});
}

void HotelInfoViewController::viewDidLoad()
{
    contentView_ = std::make_shared<UIWebView>();
    contentView_->setDelegate(this);
    const auto footer = std::make_shared<CallToActionBar>([this] { actionBook(); });
    showTranslation(*footer->button(), "book_now");
    footer->button()->setAccessibilityIdentifier("book_now");
    footerView_ = footer;
    view()->setBackgroundColor(Qt::white);
    addFillingSubview(*view(), columnOf({contentView_, footerView_}));

    const auto textSize =
        std::make_shared<UIBarButtonItem>(QString("Aa"), UIBarButtonItemStyle::Plain, [this] { toggleFont(); });
    setAccessibilityText(*textSize->view(), "hotel_info_text_size");
    navigationItem(*this).setRightBarButtonItem(textSize);
}

void HotelInfoViewController::setText(const QString &html)
{
    // Before the screen is visible the text is only stored, and viewWillAppear loads it.
    if (std::exchange(text_, html) != html && isVisible())
        loadHTML();
}

void HotelInfoViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    const auto &chosen = Resvana::currentResvana()->hotel();
    // The bar needs a property in the current reservation. One without rooms still gets it if its
    // offers are outdated, since a fresh search may find some.
    footerView_->setHidden(!showCTA_ || !chosen || (chosen->rooms().empty() && !chosen->areOffersOutdated()));
    loadHTML();
}

void HotelInfoViewController::viewDidDisappear(bool animated)
{
    UIViewController::viewDidDisappear(animated);
    contentView_->loadHTMLString({});
}

void HotelInfoViewController::willMoveToParentViewController(UIViewController *parent)
{
    hideBackButtonTitle(*this, parent);
}

unsigned HotelInfoViewController::supportedInterfaceOrientations() const
{
    return supportsLandscape_ ? UIViewController::supportedInterfaceOrientations() : UIInterfaceOrientationMaskPortrait;
}

void HotelInfoViewController::textSizeDidChange()
{
    if (isVisible())
        loadHTML();
}

void HotelInfoViewController::loadHTML()
{
    // With a body font of 16 points the sizes are 16, 20 and 23, the last rounded from 23.2.
    const double size = std::round(resvanaBody().pointSize() * infoTextScales[fontSize_]);
    const QString heading = hotelInfoMode_ && hotel_ ? nameAndPhotoHTML(*hotel_, size) : QString();
    // The text goes in as HTML without escaping, unlike the name in the heading.
    contentView_->loadHTMLString(propertyHTML(heading + text_, size));
}

void HotelInfoViewController::toggleFont()
{
    // Goes through 0, 1, 2 and back to 0.
    fontSize_ = (fontSize_ + 1) % infoTextScales.size();
    loadHTML();
}

void HotelInfoViewController::actionBook()
{
    // Uses the screen's own property, whereas the bar's visibility follows the current
    // reservation's. A missing property gets the same message as one without rooms.
    if (hotel_ && !hotel_->hasNoRooms())
        open(*this, AvailabilityRoute{hotel_});
    else
        showNoRoomsAvailable();
}
