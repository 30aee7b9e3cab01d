#pragma once

#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIView.h"

// The view classes that a downloaded layout may name. It starts with the plain views and those of this library; the
// application adds its own. Main thread only.
class SSVViewRegistry
{
public:
    using Maker = std::function<std::shared_ptr<UIView>()>;

    SSVViewRegistry();
    static SSVViewRegistry &shared() { return singleton<SSVViewRegistry>(); }

    void add(const QString &className, Maker maker) { makers_.insert(className, std::move(maker)); }
    template <class View>
    void add(const QString &className)
    {
        add(className, [] { return std::make_shared<View>(); });
    }

    // Empty for an unknown class. A component comes back loaded.
    Maker maker(const QString &className) const;

private:
    QHash<QString, Maker> makers_;
};
