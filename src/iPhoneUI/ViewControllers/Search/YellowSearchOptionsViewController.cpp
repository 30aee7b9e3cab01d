/*
 * A search form laid out as a yellow card, with rows for title, destination, dates, guests, travel
 * purpose and search button. The views are created in the constructor, arranged once in
 * viewDidLoad(), and then filled from the stay by the update methods. Taps go to the base class's
 * actions, except that a search without a destination first shows a popover asking for one.
 * Closing that popover opens the destination list.
 */
#include "iPhoneUI/ViewControllers/Search/YellowSearchOptionsViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Buttons/CustomButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/TextSizeConstraint.h"
#include "UI/Presentation/CancellableScreen.h"
#include "UI/Presentation/Popovers/RZPopoverViewController.h"
#include "UI/ViewUtilities/ScreenTraits.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleViewCompact.h"
#include "iPhoneUI/ViewControllers/Search/Purpose/RZTravelPurposeView.h"
#include "iPhoneUI/ViewControllers/Search/SearchTexts.h"

namespace {

// When its popover closes, the list of destinations opens. That would cover the screen of a link.
class DestinationQuestion : public UIViewController, public CancellableScreen
{
    // Removes the handler set in askForDestination(). This has to happen before the popover is
    // dismissed, as the handler runs on dismissal.
    void cancelled() override { rzPopoverViewController(*this)->setDidDismissHandler({}); }
};

} // namespace

static constexpr double gap = 8;

// Creates the views ahead of viewDidLoad(), so the update methods have something to write to even
// before the layout exists. The purpose view receives this while construction is still going on.
YellowSearchOptionsViewController::YellowSearchOptionsViewController()
    : ssvSearchTitleView_(std::make_shared<RZSearchTitleViewCompact>()),
      textFieldBackground_(std::make_shared<UIButton>()), txtLabel_(std::make_shared<UILabel>()),
      simpleCheckinView_(std::make_shared<RZSimpleDateView>()),
      simpleCheckoutView_(std::make_shared<RZSimpleDateView>()),
      groupDetailView_(std::make_shared<RZGroupSearchDetailsView>()),
      travelPurposeView_(RZTravelPurposeView::newWithDelegate(this)), btnShow_(std::make_shared<CustomButton>())
{
}

YellowSearchOptionsViewController::~YellowSearchOptionsViewController() = default;

// Layout

void YellowSearchOptionsViewController::viewDidLoad()
{
    // Comes before the base class's set-up, so whatever that does to the views finds them already
    // in the card and constrained.
    arrange();
    SearchOptionsViewController::viewDidLoad();
}

void YellowSearchOptionsViewController::arrange()
{
    // The size of one physical pixel in points: a third of a point on a screen of scale 3.
    const double pixel = 1 / UIScreen::main().scale();
    const auto &card = view();
    card->setBackgroundColor(resvanaYellowColor());
    card->layer()->setCornerRadius(6);
    card->layer()->setShadowOffset({0, pixel});
    card->layer()->setShadowOpacity(0.3);
    card->layer()->setShadowRadius(pixel);

    groupDetailView_->setCompactMode(true);
    groupDetailView_->setDelegate(this);
    groupDetailView_->setBackgroundColor(Qt::white);
    btnShow_->titleLabel()->setFont(resvanaTitleMedium());
    // The first 15 points from the left and top keep their shape as caps, so the corners don't
    // distort when the image stretches to the button's size.
    btnShow_->setBackgroundImage(UIImage::named("CallToActionBackgroundLight").stretchable(15, 15));
    // Goes through the override below, so a tap without a destination asks for one instead of
    // searching.
    btnShow_->onTap([this] { actionSearch(); });

    // The edge the next row hangs from: first the card's top, then the bottom of each row just
    // placed. The order of the list is therefore the order on screen.
    LayoutYAnchor above = card->top();
    const auto destination = makeDestinationBox(), dates = makeDates();
    for (const std::shared_ptr<UIView> &row : std::initializer_list<std::shared_ptr<UIView>>{
             ssvSearchTitleView_, destination, dates, groupDetailView_, travelPurposeView_, btnShow_}) {
        // The row must be in the card before its constraints are activated, as both views need a
        // common ancestor.
        addConstrainedSubviews(*card, {row});
        activate({
            row->top() == above + gap,
            row->leading() == card->leading() + gap,
            row->trailing() == card->trailing() - gap,
        });
        above = row->bottom();
    }
    // Two lines of text plus a gap above and below set the height of the dates, and the guests row
    // copies it. A line height of 20.3 gives 40.6 + 16 = 56.6, rounded up to 57. The font is read
    // from txtLabel_, so makeDestinationBox() must have set it by now. The last constraint closes
    // the chain of rows, which lets them determine the card's height.
    activate({
        withTextSize(dates->height() == 0,
                     [font = txtLabel_->font()] { return std::ceil(2 * font.lineHeight() + 2 * gap); }),
        destination->height() >= 44,
        groupDetailView_->height() == dates->height(),
        btnShow_->height() >= 44,
        btnShow_->bottom() == card->bottom() - gap,
    });
    // Clipping keeps the contents inside the rounded corners. The card itself is left out, since
    // clipping it would cut off its shadow.
    for (const std::shared_ptr<UIView> &box : std::initializer_list<std::shared_ptr<UIView>>{
             destination, simpleCheckinView_, simpleCheckoutView_, groupDetailView_}) {
        box->setClipsToBounds(true);
        box->layer()->setCornerRadius(3);
    }
}

std::shared_ptr<UIView> YellowSearchOptionsViewController::makeDestinationBox()
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(18), "ricon-search", resvanaGrayColor());
    // Makes a long destination name give way instead of the icon.
    keepNaturalWidth(*icon);
    txtLabel_->setFont(iPhone6ScreenOrLarger() ? resvanaSubtitleMedium() : resvanaBodyMedium());
    txtLabel_->setNumberOfLines(2);
    // The box speaks for the label: updateDestinationLabel() gives it the accessibility text and
    // value.
    txtLabel_->setIsAccessibilityElement(false);
    const auto &box = textFieldBackground_;
    box->setBackgroundColor(Qt::white);
    box->onTap([this] { actionSelectDestination(); });
    addConstrainedSubviews(*box, {icon, txtLabel_});
    // The label is centred, so the minimum gap at its top holds at the bottom too, and the box
    // grows when the text takes two lines. The trailing edge is only a limit, so short names end
    // where they end.
    activate({
        icon->centerY() == box->centerY(),
        txtLabel_->centerY() == box->centerY(),
        icon->leading() == box->leading() + 10,
        txtLabel_->leading() == icon->trailing() + gap,
        txtLabel_->trailing() <= box->trailing() - 10,
        txtLabel_->top() >= box->top() + gap,
    });
    return box;
}

std::shared_ptr<UIView> YellowSearchOptionsViewController::makeDates()
{
    simpleCheckinView_->setMarkYesterdayDate(true);
    simpleCheckinView_->onTap([this] { showCheckinCalendar(); });
    simpleCheckoutView_->onTap([this] { showCheckoutCalendar(); });
    for (const auto &date : {simpleCheckinView_, simpleCheckoutView_})
        date->setCompactMode(true);
    const auto dates = rowOf({simpleCheckinView_, simpleCheckoutView_}, gap);
    // Gives both dates the same width, whatever the length of their texts.
    dates->setDistribution(UIStackViewDistribution::FillEqually);
    return dates;
}

// Hides the two labels only; the title view stays in the card, because the row below it is
// constrained to its bottom.
void YellowSearchOptionsViewController::setHideSearchLabel(bool hides)
{
    ssvSearchTitleView_->searchTitleLabelSearch()->setHidden(hides);
    ssvSearchTitleView_->searchTitleLabelHotels()->setHidden(hides);
}

void YellowSearchOptionsViewController::viewWillAppear(bool animated)
{
    SearchOptionsViewController::viewWillAppear(animated);
    // The purpose view has no update method among those the base class declares, so it is
    // refreshed here on each appearance.
    travelPurposeView_->update();
}

// The date titles are set here and not in arrange(), so this must also run once before the form is
// first shown.
void YellowSearchOptionsViewController::languageDidChange()
{
    SearchOptionsViewController::languageDidChange();
    simpleCheckinView_->setTitle(translatedStringForTag("check_in_date"));
    simpleCheckoutView_->setTitle(translatedStringForTag("check_out_date"));
    travelPurposeView_->reloadLabels();
}

void YellowSearchOptionsViewController::updateSearchTitleCopy()
{
    const auto &title = ssvSearchTitleView_->searchTitleLabelSearch();
    const auto &text = ssvSearchTitleView_->searchTitleLabelHotels();
    showTranslation(*title, "search_title_search");
    title->setFont(resvanaTitleMedium());
    showTranslation(*text, "ios_sb_destination_hotel");
    text->setFont(resvanaBody());
}

void YellowSearchOptionsViewController::updateDestinationLabel()
{
    constexpr QColor proposal(152, 152, 152);
    const QString text = destinationText(resvana()->destination().get());
    txtLabel_->setText(text);
    // A default destination is shown in grey, as a proposal, to set it apart from one that was
    // chosen.
    txtLabel_->setTextColor(resvana()->isDefaultDestination() ? proposal : resvanaNavyBlueColor());
    setAccessibilityText(*textFieldBackground_, "ios_search_box_enter_dest_hotel_name");
    // Left empty without a destination: the text would then be the same prompt as the
    // accessibility label and be read twice.
    textFieldBackground_->setAccessibilityValue(resvana()->destination() ? text : QString());
}

void YellowSearchOptionsViewController::updateCheckInLabel()
{
    simpleCheckinView_->setDate(resvana()->checkin());
}

void YellowSearchOptionsViewController::updateCheckOutLabels()
{
    simpleCheckoutView_->setDate(resvana()->checkout());
}

void YellowSearchOptionsViewController::updateGuestsLabels()
{
    groupDetailView_->setGroupSearchOptions(resvana()->searchOptions()->guestInfo());
}

// Search

void YellowSearchOptionsViewController::actionSearch()
{
    // The base class's search starts only with a destination in place.
    if (resvana()->destination())
        SearchOptionsViewController::actionSearch();
    else
        askForDestination();
}

// Shows the question in a popover that points at the destination box, and continues with the
// destination list when it closes.
void YellowSearchOptionsViewController::askForDestination()
{
    const auto question = std::make_shared<UILabel>();
    showTranslation(*question, "enter_destination");
    question->setFont(resvanaTitleMedium());
    question->setTextColor(resvanaNavyBlueColor());
    question->setTextAlignment(TextAlignment::Center);
    // Zero means no limit on the number of lines, so long translations wrap.
    question->setNumberOfLines(0);
    const auto content = std::make_shared<DestinationQuestion>();
    content->setView(question);

    const auto popover = std::make_shared<RZPopoverViewController>(content);
    const QRectF box = textFieldBackground_->frame();
    popover->setSourceView(textFieldBackground_);
    // A point in the box's own coordinates, in the middle of its bottom edge: a box of 300 by 44
    // gives (150, 44).
    popover->setSourceRect({box.width() / 2, box.height(), 0, 0});
    // As wide as the card, and as high as the distance from the box's bottom to that of the guests
    // row: 90 and 220 give 130. The two frames can be subtracted because both views lie directly
    // in the card.
    popover->setDesiredContentSize({view()->bounds().width(), groupDetailView_->frame().bottom() - box.bottom()}, true);
    // Holds the form weakly, as it may be gone before the popover closes or the queued block runs.
    // Queuing lets the dismissal finish before another screen is presented.
    popover->setDidDismissHandler([self = Weak<YellowSearchOptionsViewController>(this)] {
        DispatchQueue::main().async([self] {
            if (self)
                self->actionSelectDestination();
        });
    });
    presentViewController(popover, true);
}
