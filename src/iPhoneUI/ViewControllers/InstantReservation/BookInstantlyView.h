#pragma once

#include "Platform/Controls/UIButton.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"

class RZGradientLabelViewWithArrow;

// The summary above a banner and the reservation button. The keyboard covers those two and shortens the summary.
class BookInstantlyView : public UIView
{
public:
    BookInstantlyView();

    const std::shared_ptr<UICollectionView> &collectionView() const { return collectionView_; }
    const std::shared_ptr<UIButton> &bookButton() const { return bookButton_; }
    void setIncentiveText(const QString &text);

private:
    void arrange();
    void keyboardWillShow(const QRectF &frame);

    const std::shared_ptr<UICollectionView> collectionView_;
    const std::shared_ptr<UIButton> bookButton_;
    const std::shared_ptr<RZGradientLabelViewWithArrow> incentiveView_;
    std::shared_ptr<NSLayoutConstraint> bottomWithKeyboard_;
    Subscription keyboardShows_, keyboardHides_;
};
