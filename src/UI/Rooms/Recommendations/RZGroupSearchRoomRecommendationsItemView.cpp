/*
 * Displays one recommended offer and reports taps on it. The bound objects supply both the offer,
 * as "item", and the receiver of taps, as "tapDelegate". On rebinding, the inner view draws its
 * lines from the item; on a tap, the outer view looks up both objects again and passes on the room
 * with the position of its name label.
 */
#include "UI/Rooms/Recommendations/RZGroupSearchRoomRecommendationsItemView.h"

#include "Core/Rooms/Recommendations/RZGroupCellRecommendationRoomModel.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "ServerDrivenViews/Bindings/SSVBindingsDictionary.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Rooms/Recommendations/RecommendationItemView.h"

// Looks up a bound object by name and casts it to the wanted type. The result is null if the
// object is of another type, so callers must check it.
template <class T>
static std::shared_ptr<T> boundObject(const SSVBindingsDictionary &objects, const QString &name)
{
    return std::dynamic_pointer_cast<T>(objects.object(name).value<std::shared_ptr<Object>>());
}

namespace {

// Takes the whole item at once instead of binding label by label, since the number of lines
// depends on the offer. If no item is bound, the lines stay as they were.
class BoundRecommendationItemView : public RecommendationItemView, public SSVBindingScope
{
    void rebindSubviewPropertiesTo(const std::shared_ptr<SSVBindingsDictionary> &objects) override
    {
        if (const auto item = boundObject<RZGroupCellRecommendationRoomModel>(*objects, "item"))
            show(*item);
    }
};

} // namespace

const SSVShippedLayout
    RZGroupSearchRoomRecommendationsItemView::shippedLayout("RZGroupSearchRoomRecommendationsItemView",
                                                            &RZGroupSearchRoomRecommendationsItemView::makeLayout);

RZGroupSearchRoomRecommendationsItemView::RZGroupSearchRoomRecommendationsItemView()
    : SSVFloatingLayoutContainerView("RZGroupSearchRoomRecommendationsItemView")
{
    // Must come before the recognizer is added, because loading the layout is what sets
    // roomItemView_.
    loadServerSideView();
    roomItemView_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { tapped(); }));
}

const Fields &RZGroupSearchRoomRecommendationsItemView::fields() const
{
    using View = RZGroupSearchRoomRecommendationsItemView;
    // The table is the same for all instances, so it is built once, on the first call, from the
    // base class's fields and these two.
    static const Fields table = SSVFloatingLayoutContainerView::fields().with({
        field("roomItemView", &View::roomItemView_).required(),
        field("labelRoomBlockName", &View::labelRoomBlockName_).required(),
    });
    return table;
}

std::shared_ptr<UIView> RZGroupSearchRoomRecommendationsItemView::makeLayout()
{
    const auto lines = std::make_shared<BoundRecommendationItemView>();
    // The shipped layout fills both fields itself. The name label belongs to the lines view and
    // keeps its identity when the lines are redrawn.
    labelRoomBlockName_ = lines->nameLabel();
    labelRoomBlockName_->setTextColor(resvanaBrightBlueColor());
    labelRoomBlockName_->setAccessibilityTraits(TraitLink); // the name of the row would leave out a button
    roomItemView_ = lines;
    return lines;
}

void RZGroupSearchRoomRecommendationsItemView::tapped()
{
    // Read at the time of the tap, so a view that has been bound to another offer reports the
    // current one.
    const auto item = boundObject<RZGroupCellRecommendationRoomModel>(*boundObjects(), "item");
    const auto proxy = boundObject<RZGroupSearchRoomRecommendationCellTapDelegateProxy>(*boundObjects(), "tapDelegate");
    if (item && proxy)
        proxy->itemTapped(item->roomBlock(), labelRoomBlockName_->convertRectTo(labelRoomBlockName_->bounds(), this),
                          *this);
}
