#pragma once

#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"

// Shows one item view for each element of a list, which layouts bind with "itemsKeypath". Item views are reused.
//
// An item view that is a component gets its element under `itemName` ("item" by default) and its position under
// "index". Any other view gets the element as the attribute `itemName`.
class SSVRepeaterView : public UIView, public SSVBindingScope
{
public:
    const Fields &fields() const override;

    // Looks the class up in SSVViewRegistry. Returns false if it is unknown.
    bool setItemViewClassname(const QString &name);
    void setItemViewMaker(SSVViewRegistry::Maker maker) { makeItemView_ = std::move(maker); }
    // Null without an item class.
    std::shared_ptr<UIView> itemViewAtIndex(size_t index);

    void rebindSubviewPropertiesTo(const std::shared_ptr<SSVBindingsDictionary> &objects) override;

    QString itemName;
    bool horizontalLayout = false;
    QSizeF viewSize{0, 0}; // an item view's frame until its constraints are solved
    int repeatLimit = 0;   // 0: no limit
    QSizeF insets{0, 0};   // the width at the leading and trailing edges, the height at the top and bottom
    double padding = 0;
    QVariantMap defaults; // attributes of each new item view
    QVariantList items;

private:
    void bindItemView(UIView &view, qsizetype index, SSVBindingsDictionary &objects) const;
    void constrainItemViews();

    SSVViewRegistry::Maker makeItemView_;
    std::vector<std::shared_ptr<UIView>> reusableItemViews_;
};
