#pragma once

#include <QHash>
#include <QString>

#include <functional>
#include <memory>
#include <vector>

// A pool of off-screen views, keyed by reuse identifier.
template <class View>
class ReusableViews
{
public:
    using Maker = std::function<std::shared_ptr<View>()>;

    void setMaker(const QString &identifier, Maker maker) { kinds_[identifier].make = std::move(maker); }

    // Null if the pool is empty and no factory is registered for the identifier.
    std::shared_ptr<View> take(const QString &identifier)
    {
        Kind &kind = kinds_[identifier];
        if (kind.waiting.empty())
            return kind.make ? kind.make() : nullptr;
        const std::shared_ptr<View> view = std::move(kind.waiting.back());
        kind.waiting.pop_back();
        view->prepareForReuse();
        return view;
    }
    void keep(const QString &identifier, std::shared_ptr<View> view)
    {
        if (!identifier.isEmpty())
            kinds_[identifier].waiting.push_back(std::move(view));
    }

private:
    struct Kind
    {
        Maker make;
        std::vector<std::shared_ptr<View>> waiting;
    };
    QHash<QString, Kind> kinds_;
};
