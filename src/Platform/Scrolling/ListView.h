#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Scrolling/UIScrollView.h"

#include <set>

class ListMapping;

// Base class of table and collection views: creates only the visible cells, and handles highlighting and selection.
class ListView : public UIScrollView
{
public:
    using UIScrollView::UIScrollView;

    // In seconds.
    static constexpr double updateAnimationDuration = 0.3;

    const std::shared_ptr<UIView> &backgroundView() const { return backgroundView_; }
    void setBackgroundView(std::shared_ptr<UIView> view);

    void setAllowsSelection(bool allows) { allowsSelection_ = allows; }
    bool allowsMultipleSelection() const { return allowsMultipleSelection_; }
    void setAllowsMultipleSelection(bool allows) { allowsMultipleSelection_ = allows; }

    virtual void reloadData() = 0;

    void layoutSubviews() override;
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void touchesCancelled(const UITouches &touches, const UIEvent &event) override;

protected:
    void textSizeDidChange() override;
    void languageDidChange() override { textSizeDidChange(); }
    unsigned defaultAccessibilityTraits() const override { return TraitList; }
    // Creates and positions the visible cells.
    virtual void showContent() = 0;
    void showNow();
    // Runs `work` with a reentrancy guard, so that delegate callbacks can't trigger a nested update of the cells.
    void showing(const std::function<void()> &work);
    // A reload requested during `work` is deferred until it ends; the data source isn't queried in between.
    bool deferReloadIfUpdating();
    bool isOutdated() const { return reloadsNext_; }

    virtual IndexPath pathOf(const UIView &cell) const = 0;
    virtual bool mayHighlight(const IndexPath &path) = 0;
    virtual void didHighlight(const IndexPath &path, bool highlighted) = 0;
    // Returns the path to use instead; an empty path leaves the selection unchanged.
    virtual IndexPath willSelect(const IndexPath &path, bool selected) = 0;
    virtual void didSelect(const IndexPath &path, bool selected) = 0;
    virtual void showSelected(const IndexPath &path, bool selected, bool animated) = 0;

    const std::set<IndexPath> &selected() const { return selected_; }
    void setSelected(const IndexPath &path, bool selected, bool animated);
    void selectOnly(const IndexPath &path, bool animated);
    void forgetSelection();
    void followChanges(const ListMapping &mapping);
    // Acts like a tap on the cell.
    bool activate(const UIView &cell);

private:
    // The cells determine the content size; constraints are ignored.
    void setScrolledSize(const QSizeF &) override {}
    IndexPath touchedPath(const UITouches &touches) const;
    void highlight(const IndexPath &path);
    void choose(const IndexPath &path);
    void deselectByUser(const IndexPath &path);

    std::shared_ptr<UIView> backgroundView_;
    std::set<IndexPath> selected_;
    IndexPath highlighted_;
    bool allowsSelection_ = true;
    bool allowsMultipleSelection_ = false;
    bool isShowing_ = false;
    bool reloadsNext_ = false;
};
