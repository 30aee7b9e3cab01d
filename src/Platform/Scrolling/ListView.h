#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Scrolling/UIScrollView.h"

#include <set>

class ListMapping;

// What tables and collections have in common: cells that exist only in sight, and that a finger highlights and selects.
class ListView : public UIScrollView
{
public:
    using UIScrollView::UIScrollView;

    // Seconds that cells take to their new places.
    static constexpr double updateAnimationDuration = 0.3;

    const std::shared_ptr<UIView> &backgroundView() const { return backgroundView_; }
    void setBackgroundView(std::shared_ptr<UIView> view);

    bool allowsSelection() const { return allowsSelection_; }
    void setAllowsSelection(bool allows) { allowsSelection_ = allows; }
    bool allowsMultipleSelection() const { return allowsMultipleSelection_; }
    void setAllowsMultipleSelection(bool allows) { allowsMultipleSelection_ = allows; }

    virtual void reloadData() = 0;

    void layoutSubviews() override;
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void touchesCancelled(const UITouches &touches, const UIEvent &event) override;

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitList; }
    // Brings into sight what belongs there.
    virtual void showContent() = 0;
    void showNow();
    // While this runs, nothing else brings anything into sight, whatever a delegate asks for.
    void showing(const std::function<void()> &work);
    // Data isn't reloaded meanwhile either, but right afterwards; until then nobody asks for it any more.
    bool deferReloadIfUpdating();
    bool isOutdated() const { return reloadsNext_; }

    virtual IndexPath pathOf(const UIView &cell) const = 0;
    virtual bool mayHighlight(const IndexPath &path) = 0;
    virtual void didHighlight(const IndexPath &path, bool highlighted) = 0;
    // The path to take in its place; none keeps everything as it is.
    virtual IndexPath willSelect(const IndexPath &path, bool selected) = 0;
    virtual void didSelect(const IndexPath &path, bool selected) = 0;
    virtual void showSelected(const IndexPath &path, bool selected, bool animated) = 0;

    const std::set<IndexPath> &selected() const { return selected_; }
    void setSelected(const IndexPath &path, bool selected, bool animated);
    void selectOnly(const IndexPath &path, bool animated);
    void forgetSelection();
    void followChanges(const ListMapping &mapping);
    // As a tap does.
    bool activate(const UIView &cell);

private:
    // The cells give the content its size, whatever constraints there are beside them.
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
