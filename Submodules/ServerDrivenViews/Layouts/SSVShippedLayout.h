#pragma once

#include "ServerDrivenViews/Layouts/SSVLayout.h"

// A layout that is part of the application: a member function of the owner, which sets the outlets and returns the root
// view. Defining one registers it under the component's name.
//
//     const SSVShippedLayout Banner::shippedLayout("Banner", &Banner::makeLayout);
class SSVShippedLayout final : public SSVLayout
{
public:
    template <class Owner>
    SSVShippedLayout(const char *name, std::shared_ptr<UIView> (Owner::*make)())
        : make_([make](Object &owner) { return (dynamic_cast<Owner &>(owner).*make)(); })
    {
        registerAs(name);
    }

    // Null if the application ships none.
    static const SSVShippedLayout *named(const QString &name);

    Views instantiate(const SSVOwner &owner) const override { return {make_(owner.object)}; }

private:
    void registerAs(const char *name) const;

    const std::function<std::shared_ptr<UIView>(Object &)> make_;
};
