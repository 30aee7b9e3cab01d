/*
 * Draws a navy header with two tabs and cuts a notch into its lower edge under the selected one.
 * Texts, icon and user reach the layout through bound objects, which take effect once the
 * properties are rebound. A tab change goes through tabSwitched(), which tracks it, asks for a new
 * layout pass and tells the owner; that pass then rebuilds the mask. The selected index lives in
 * the button group alone.
 */
#include "iPhoneUI/ViewControllers/Profile/Headers/RZAccountAvatarView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Layers/CAShapeLayer.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Loyalty/RZDotLumaroIcon.h"
#include "UI/Presentation/Forms/RZRadioButtonGroup.h"

const SSVShippedLayout RZAccountAvatarView::shippedLayout("RZAccountAvatarView", &RZAccountAvatarView::makeLayout);

RZAccountAvatarView::RZAccountAvatarView()
    : SSVContainerView("RZAccountAvatarView"), maskLayer_(std::make_shared<CAShapeLayer>())
{
    // Makes the same handler available under a name that the shipped layout connects directly to
    // the button group.
    addAction("tabSwitched", [this] { tabSwitched(); });
    loadServerSideView();
    // The mask has no path yet; layoutSubviews() gives it one once the bounds are known.
    layer()->setMask(maskLayer_);
    setLumaroIcon(RZDotLumaroIcon(20).image());
    userChanged();
}

const Fields &RZAccountAvatarView::fields() const
{
    // Built once, on the first call, and shared by all instances, which works because it holds
    // pointers to members and not to objects.
    static const Fields table = SSVContainerView::fields().with({
        field("buttonsGroup", &RZAccountAvatarView::buttonsGroup_).required(),
    });
    return table;
}

std::shared_ptr<UIView> RZAccountAvatarView::makeLayout()
{
    // The order matters: index 0 is the preferences tab, and tabSwitched() reports that index as
    // "Habits".
    RZRadioButtonGroup::Buttons buttons;
    // These are keys of bound objects, not texts. userChanged() stores the translations under the
    // same names, so a key renamed here must be renamed there.
    for (const char *title : {"preferencesTitle", "myProfileTitle"}) {
        const auto button = std::make_shared<UIButton>();
        declareBinding(*button, "titleKeypath", title);
        button->setTitleColor(resvanaNavyBlueColor04());
        button->setTitleColor(Qt::white, StateSelected);
        button->titleLabel()->setFont(resvanaHeader2());
        activate({button->height() == 44});
        buttons.push_back(button);
    }
    const auto row = rowOf({buttons.begin(), buttons.end()});
    // Equal widths are what lets pathForMask() find the middle of a tab by arithmetic, without
    // asking the buttons for their frames.
    row->setDistribution(UIStackViewDistribution::FillEqually);
    buttonsGroup_ = std::make_shared<RZRadioButtonGroup>();
    addFillingSubview(*buttonsGroup_, row);
    buttonsGroup_->setButtons(buttons);
    buttonsGroup_->on(ValueChanged, [this] { tabSwitched(); });

    const auto name = styledLabel(resvanaHeading1Medium(), Qt::white, 0);
    name->setTextAlignment(TextAlignment::Center);
    declareBinding(*name, "textKeypath", "user.fullNameOrEmail");
    const auto icon = std::make_shared<UIImageView>();
    declareBinding(*icon, "imageKeypath", "lumaroIcon");
    declareBinding(*icon, "collapsedPredicate", "user.isLumaro != YES");

    const auto root = std::make_shared<UIView>();
    root->setBackgroundColor(resvanaNavyBlueColor());
    // Must equal the notch in pathForMask(). As the bottom margin it keeps the buttons above the
    // strip that the mask cuts into.
    constexpr double notch = 8;
    addFillingSubview(*root, columnOf({columnOf({icon, name}, 6, UIStackViewAlignment::Center), buttonsGroup_}, 8),
                      {16, 16, notch, 16});
    return root;
}

// Sets every value first and rebinds once at the end, since the views pick up the new objects
// through that call. Without a user the header is bound to null.
void RZAccountAvatarView::userChanged()
{
    boundObjects()->set("preferencesTitle", translatedStringForTag("ios_profile_tab_title_preferences"));
    boundObjects()->set("myProfileTitle", translatedStringForTag("ios_profile_tab_title_my_profile"));
    boundObjects()->set("user", user() ? user()->edited() : nullptr);
    rebindProperties();
}

void RZAccountAvatarView::setLumaroIcon(const UIImage &icon)
{
    boundObjects()->set("lumaroIcon", icon);
    rebindProperties();
}

// Tabs

int RZAccountAvatarView::currentTabIndex() const
{
    return int(buttonsGroup_->selectedButtonIndex());
}

// The new layout pass moves the notch to the chosen tab.
void RZAccountAvatarView::setCurrentTabIndex(int index)
{
    buttonsGroup_->setSelectedButtonIndex(size_t(index));
    setNeedsLayout();
}

// Empty when no button is selected.
QString RZAccountAvatarView::currentTabTitle() const
{
    const auto button = buttonsGroup_->selectedButton();
    return button ? button->title() : QString();
}

// Runs the callback last, when the event is tracked and the layout is already marked as outdated.
// The callback is optional.
void RZAccountAvatarView::tabSwitched()
{
    GoogleAnalyticsHelper::trackEvent("Switched Tab", "Profile Screen", currentTabIndex() == 0 ? "Habits" : "Details");
    setNeedsLayout();
    if (currentTabChanged_)
        currentTabChanged_(currentTabIndex());
}

void RZAccountAvatarView::layoutSubviews()
{
    // The frame follows the bounds, so the path can use the view's own coordinates.
    maskLayer_->setFrame(bounds());
    maskLayer_->setPath(pathForMask());
}

// The outline is the full rectangle with a triangle missing from the lower edge, 16 wide and 8
// high, its tip pointing up at the middle of the selected tab.
QPainterPath RZAccountAvatarView::pathForMask() const
{
    constexpr double notch = 8;
    const double width = bounds().width(), height = bounds().height();
    // The centre of the tab as a fraction of the width. With two tabs, index 0 gives 0.25 and
    // index 1 gives 0.75, so at a width of 320 the tip is at 80 or 240. The lower bound of 1
    // avoids a division by zero while the group has no buttons.
    const double tab = (currentTabIndex() + 0.5) / double(std::max<size_t>(buttonsGroup_->numberOfButtons(), 1));
    // Right to left the tabs are mirrored, but the path isn't, so the fraction is turned round:
    // 0.25 becomes 0.75.
    const double x = width * (isRightToLeft() ? 1 - tab : tab);
    QPainterPath path;
    path.addPolygon(QPolygonF({{0, 0},
                               {width, 0},
                               {width, height},
                               {x + notch, height},
                               {x, height - notch},
                               {x - notch, height},
                               {0, height}}));
    path.closeSubpath();
    return path;
}
