/*
 * Shows a title above a subtitle on a coloured background, with all texts, fonts and colours
 * supplied through bindings. makeLayout() only declares key paths, and setNotification() stores
 * the values under the same names and then has the views read them. Layout and values share
 * nothing but these names.
 */
#include "iPhoneUI/ViewControllers/Confirmation/RZResvanaConfirmationNotificationHeaderView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Bindings/SSVBindingsDictionary.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

const SSVShippedLayout RZResvanaConfirmationNotificationHeaderView::shippedLayout(
    "RZResvanaConfirmationNotificationHeaderView", &RZResvanaConfirmationNotificationHeaderView::makeLayout);

RZResvanaConfirmationNotificationHeaderView::RZResvanaConfirmationNotificationHeaderView()
    : SSVContainerView("RZResvanaConfirmationNotificationHeaderView")
{
    loadServerSideView();
}

std::shared_ptr<UIView> RZResvanaConfirmationNotificationHeaderView::makeLayout()
{
    // Derives three paths from one: "notification.title" also binds "notification.titleFont" and
    // "notification.titleColor". setNotification() has to supply a value under each of these
    // names.
    const auto boundLabel = [](const QString &keyPath) {
        auto label = std::make_shared<UILabel>();
        // Zero means no limit, so long translations wrap instead of being cut off.
        label->setNumberOfLines(0);
        declareBinding(*label, "textKeypath", keyPath);
        declareBinding(*label, "fontKeypath", keyPath + "Font");
        declareBinding(*label, "textColorKeypath", keyPath + "Color");
        return label;
    };
    auto root = std::make_shared<UIView>();
    declareBinding(*root, "backgroundColorKeypath", "notification.backgroundColor");
    addFillingSubview(*root, columnOf({boundLabel("notification.title"), boundLabel("notification.subtitle")}, 4),
                      {16, 16, 16, 16});
    return root;
}

void RZResvanaConfirmationNotificationHeaderView::setNotification(const QString &title, const QString &subtitle)
{
    // Replaces the whole object, so nothing of an earlier notification remains.
    boundObjects()->set("notification",
                        QVariantMap{{"title", title},
                                    {"titleFont", QVariant::fromValue(resvanaTitle())},
                                    {"titleColor", QColor(Qt::white)},
                                    {"subtitle", subtitle},
                                    {"subtitleFont", QVariant::fromValue(resvanaBody())},
                                    {"subtitleColor", QColor(Qt::white)},
                                    {"backgroundColor", resvanaGreenColor02()}});
    // Has to come after set(), or the views would be bound to the previous values.
    rebindProperties();
}
