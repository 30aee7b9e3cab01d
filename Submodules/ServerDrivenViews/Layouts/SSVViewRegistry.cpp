/*
 * Maps class names to functions that create views, beginning with a fixed set. Lookups wrap the
 * stored function so that a component's content is loaded as soon as it is created.
 */
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIStackView.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"
#include "ServerDrivenViews/Views/SSVFloatingLayoutSubview.h"
#include "ServerDrivenViews/Views/SSVRepeaterView.h"

SSVViewRegistry::SSVViewRegistry()
{
    add<UIView>("UIView");
    add<UILabel>("UILabel");
    add<UIButton>("UIButton");
    add<UIImageView>("UIImageView");
    add<UITextField>("UITextField");
    add<UIStackView>("UIStackView");
    add<SSVRepeaterView>("SSVRepeaterView");
    add<SSVFloatingLayoutSubview>("SSVFloatingLayoutSubview");
}

SSVViewRegistry::Maker SSVViewRegistry::maker(const QString &className) const
{
    const Maker make = makers_.value(className);
    // Without this test the lambda below would wrap an empty function, and the caller's check for
    // an unknown class would pass.
    if (!make)
        return nullptr;
    return [make] {
        std::shared_ptr<UIView> view = make();
        if (auto *component = dynamic_cast<SSVContainerView *>(view.get()))
            component->loadServerSideView();
        return view;
    };
}
