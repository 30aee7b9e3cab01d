/*
 * Creates, configures and sizes a section's header or footer through callbacks. These receive the
 * table or the view but no item or section number, so a callback that needs such data has to
 * capture it. A factory built from a class registers it under an identifier and later dequeues by
 * that identifier, so registration must come first.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

// Creates a section's header or footer view.
class OCLazyTableViewHeaderFooterFactory
{
public:
    using Register = std::function<void(UITableView &)>;
    using MakeView = std::function<std::shared_ptr<UIView>(UITableView &)>;
    using Configure = std::function<void(UIView &)>;
    using Height = std::function<double(UITableView &)>;

    // registerWithTable may be empty; makeView must be callable, as view() calls it unchecked.
    OCLazyTableViewHeaderFooterFactory(Register registerWithTable, MakeView makeView);

    void setConfigureBlock(Configure configure) { configure_ = std::move(configure); }
    // If unset, the view is self-sizing.
    void setHeightBlock(Height height) { height_ = std::move(height); }

    void registerWithTableView(UITableView &table) const;
    std::shared_ptr<UIView> view(UITableView &table) const;
    double height(UITableView &table) const { return height_ ? height_(table) : UITableViewAutomaticDimension; }

private:
    const Register register_;
    const MakeView makeView_;
    Configure configure_;
    // Asked on every height request, so the result may vary with the table, for example with its
    // width.
    Height height_;
};

std::shared_ptr<OCLazyTableViewHeaderFooterFactory>
OCLazyTableViewHeaderFooterFactoryMake(OCLazyTableViewHeaderFooterFactory::MakeView makeView);
template <std::derived_from<UITableViewHeaderFooterView> View>
std::shared_ptr<OCLazyTableViewHeaderFooterFactory>
OCLazyTableViewHeaderFooterFactoryWithClass(const QString &reuseIdentifier)
{
    return std::make_shared<OCLazyTableViewHeaderFooterFactory>(
        [reuseIdentifier](UITableView &table) {
            table.registerClassForHeaderFooterViewReuseIdentifier<View>(reuseIdentifier);
        },
        [reuseIdentifier](UITableView &table) {
            return table.dequeueReusableHeaderFooterViewWithIdentifier(reuseIdentifier);
        });
}
