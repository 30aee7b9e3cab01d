/*
 * Shows a group's recommended rooms beside a column with the total price and a reserve button. The
 * guests, hotel and nights are stored first, then rebindModel() turns them into a model that the
 * layout reads through key paths. A change of display currency runs the same step again from the
 * stored values. Taps travel the other way: the button and the item views call back into the cell,
 * which tracks the event and passes it to its delegate.
 */
#include "UI/Rooms/Recommendations/RZGroupSearchRoomRecommendationCell.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/Recommendations/RZGroupCellRecommendationModel.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Bindings/SSVBindingsDictionary.h"
#include "ServerDrivenViews/Views/SSVRepeaterView.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Recommendations/RZGroupSearchRoomRecommendationsItemView.h"
#include "UI/ServerDrivenViews/BoundLabel.h"

static const QString recommendationCellCategory = "group_search_room_recommendation_cell";

static std::shared_ptr<UILabel> centeredBoundLabel(const QString &keyPath, const UIFont &font)
{
    auto label = boundLabel(keyPath, font, resvanaNavyBlueColor());
    label->setTextAlignment(TextAlignment::Center);
    return label;
}

// Pairs the layout name, which the constructor also gives to the base class, with the function
// that builds the layout.
const SSVShippedLayout
    RZGroupSearchRoomRecommendationCell::shippedLayout("RZGroupSearchRoomRecommendationCell",
                                                       &RZGroupSearchRoomRecommendationCell::makeLayout);

RZGroupSearchRoomRecommendationCell::RZGroupSearchRoomRecommendationCell(UITableViewCellStyle style,
                                                                         const QString &reuseIdentifier)
    : SSVTableViewCell("RZGroupSearchRoomRecommendationCell", style, reuseIdentifier)
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // Makes the reserve action available by name. The button of the shipped layout doesn't use the
    // name but calls the method directly.
    addAction("reserveButtonClicked", [this] { reserveButtonClicked(); });

    const auto proxy = std::make_shared<RZGroupSearchRoomRecommendationCellTapDelegateProxy>();
    // The item view reports a rectangle in its own coordinates. It is converted here, because the
    // delegate expects the cell's.
    proxy->itemTapped = [this](const auto &room, const QRectF &rect, UIView &sender) {
        itemTapped(room, sender.convertRectTo(rect, this));
    };
    boundObjects()->set("tapDelegate", proxy);
    // The model is built anew after a currency change, so that the bound price texts are replaced
    // as well.
    currencyChanges_ = CurrencyManager::instance()->observe("displayCurrency", [this] { rebindModel(); });
}

std::shared_ptr<UIView> RZGroupSearchRoomRecommendationCell::makeLayout()
{
    const auto rooms = std::make_shared<SSVRepeaterView>();
    rooms->setItemViewMaker([] { return std::make_shared<RZGroupSearchRoomRecommendationsItemView>(); });
    rooms->padding = 10;
    // The path starts at the object that rebindModel() stores as "model", so the two names must
    // agree.
    declareBinding(*rooms, "itemsKeypath", "model.roomRecommendations");
    const auto title = boundLabel("model.recommendationTitleText", resvanaTitleMedium(), resvanaNavyBlueColor());

    auto root = withMargins(rowOf({columnOf({title, rooms}, 12), makeTotalColumn()}, 32, UIStackViewAlignment::Top),
                            {16, 16, 16, 16});
    root->setBackgroundColor(resvanaBrightBlueColor05());
    return root;
}

std::shared_ptr<UIView> RZGroupSearchRoomRecommendationCell::makeTotalColumn()
{
    const auto caption = styledLabel(resvanaBody(), resvanaNavyBlueColor());
    caption->setTextAlignment(TextAlignment::Center);
    caption->setText(translatedStringForTag("ios_group_search_reserve_total"));
    const auto button = std::make_shared<RZCallToActionButton>();
    button->titleLabel()->setFont(resvanaBodyBold());
    // Lets a long button text shrink to 70% of its size, as the column's width is fixed below.
    button->titleLabel()->setMinimumScaleFactor(0.7);
    button->onTap([this] { reserveButtonClicked(); });
    declareBinding(*button, "titleKeypath", "model.reserveButtonText");

    const auto column = columnOf({caption, centeredBoundLabel("model.totalPriceText", resvanaTitleBold()), button,
                                  centeredBoundLabel("model.reserveButtonSubtext", resvanaBodySmall())},
                                 6);
    // The total column stays 180 wide whatever its texts, which leaves the remaining width to the
    // title and rooms.
    activate({column->width() == 180, button->height() == 44});
    return column;
}

// Keeps its arguments, because a later currency change needs them to build the model again.
void RZGroupSearchRoomRecommendationCell::setGroupGuestInfo(const RZGuestInfo &guests,
                                                            std::shared_ptr<const Hotel> hotel, int numberOfNights)
{
    groupGuestInfo_ = guests;
    hotel_ = std::move(hotel);
    numberOfNights_ = numberOfNights;
    rebindModel();
}

void RZGroupSearchRoomRecommendationCell::rebindModel()
{
    // The currency can change before the cell has been given a hotel. There is nothing to show
    // then.
    if (!hotel_)
        return;
    const RZGroupCellRecommendationModel::Guests guests{groupGuestInfo_.adultsCount(), groupGuestInfo_.childrenCount()};
    // The new model must be in place before rebindProperties(), which makes the views read from
    // it. The model is replaced as a whole, never edited.
    boundObjects()->set("model", std::make_shared<RZGroupCellRecommendationModel>(guests, *hotel_, numberOfNights_));
    rebindProperties();
}

void RZGroupSearchRoomRecommendationCell::reserveButtonClicked()
{
    // The tap is tracked even if no delegate is set.
    GoogleAnalyticsHelper::trackEvent("reserve_button_clicked", recommendationCellCategory);
    if (delegate_)
        delegate_->bookRecommendedClickedOnRoomRecommendationCell(*this);
}

// Expects the rectangle in the cell's coordinates, as the proxy's callback in the constructor
// supplies it.
void RZGroupSearchRoomRecommendationCell::itemTapped(const std::shared_ptr<const RZRoomBlock> &room, const QRectF &rect)
{
    GoogleAnalyticsHelper::trackEvent("recommended_room_info_shown", recommendationCellCategory);
    if (delegate_)
        delegate_->presentRoomInformationPopoverForRoomBlock(room, rect, *this);
}
