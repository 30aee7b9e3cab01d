/*
 * Declares a control that owns its segments and refers to them by index, with noSegment standing
 * for none. Segments are views of a private class, so callers pass titles and indices and never
 * handle a segment itself. Enabling, tint and layout changes are overridden to restyle or place
 * the segments.
 */
#pragma once

#include "Platform/Controls/StateValues.h"
#include "Platform/Text/TextAttributes.h"

// A row of mutually exclusive segments.
class UISegmentedControl : public UIControl
{
public:
    static constexpr int noSegment = -1;

    explicit UISegmentedControl(const QStringList &titles = {});
    const Fields &fields() const override;

    int numberOfSegments() const { return int(segments_.size()); }
    void insertSegment(const QString &title, int index);
    void removeAllSegments();
    QString title(int index) const;
    void setTitle(const QString &title, int index);
    int selectedSegmentIndex() const { return selected_; }
    // Sends no ValueChanged. User choices and index shifts after an insertion also go through it,
    // so an override sees those too.
    virtual void setSelectedSegmentIndex(int index);
    // The font and the colour of the titles.
    void setTitleTextAttributes(const TextAttributes &attributes, unsigned state = StateNormal);

    void setEnabled(bool enabled) override;
    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;
    void tintColorDidChange() override { show(); }
    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;

protected:
    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;
    void endTracking(UITouch *touch) override;
    // The segments are the accessibility elements.
    bool isElementByDefault() const override { return false; }

private:
    class Segment;

    void show();
    void choose(int index);
    int segmentAt(const QPointF &point) const;
    double segmentWidth() const;

    // In logical order, which layoutSubviews() mirrors on screen for right-to-left layouts.
    std::vector<std::shared_ptr<Segment>> segments_;
    StateValues<TextAttributes> attributes_;
    int selected_ = noSegment;
    // The segment under the finger during tracking, otherwise noSegment.
    int pressed_ = noSegment;
};
