/*
 * Runs the stored callbacks for a header or footer: the view is made first and configured only if
 * it isn't null.
 */
#include "UI/DataSources/OCLazyTableViewHeaderFooterFactory.h"

OCLazyTableViewHeaderFooterFactory::OCLazyTableViewHeaderFooterFactory(Register registerWithTable, MakeView makeView)
    : register_(std::move(registerWithTable)), makeView_(std::move(makeView))
{
}

void OCLazyTableViewHeaderFooterFactory::registerWithTableView(UITableView &table) const
{
    if (register_)
        register_(table);
}

std::shared_ptr<UIView> OCLazyTableViewHeaderFooterFactory::view(UITableView &table) const
{
    const std::shared_ptr<UIView> view = makeView_(table);
    if (view && configure_)
        configure_(*view);
    return view;
}

std::shared_ptr<OCLazyTableViewHeaderFooterFactory>
OCLazyTableViewHeaderFooterFactoryMake(OCLazyTableViewHeaderFooterFactory::MakeView makeView)
{
    // Without a registration function, registerWithTableView does nothing, so makeView must supply
    // the view without relying on it.
    return std::make_shared<OCLazyTableViewHeaderFooterFactory>(nullptr, std::move(makeView));
}
