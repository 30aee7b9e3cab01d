#pragma once

#include "Platform/Views/UIView.h"

#include <QDate>

class NSLayoutConstraint;
class UIButton;
class UILabel;

// The check-in or the check-out of a search, to tap: a title and the day below it.
class RZSimpleDateView : public UIView
{
public:
    explicit RZSimpleDateView(const QRectF &frame = {});

    QDate date() const { return date_; }
    void setDate(QDate date);
    QString title() const;
    void setTitle(const QString &title);
    // For screens on which little room is left.
    bool isCompactMode() const { return compactMode_; }
    void setCompactMode(bool compact);
    // Yesterday gets a moon: the night that has begun already.
    void setMarkYesterdayDate(bool mark);
    void setTopPadding(double padding);

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &dateLabel() const { return dateLabel_; }

    void on(unsigned controlEvents, std::function<void()> action);
    void onTap(std::function<void()> action);
    void removeActions(unsigned controlEvents);

private:
    void arrange();
    void updateDate();
    void updateLabelProperties();
    void alignTexts();

    bool markYesterdayDate_ = false;
    bool compactMode_ = false;
    QDate date_;
    std::shared_ptr<UILabel> titleLabel_, dateLabel_;
    std::shared_ptr<NSLayoutConstraint> topPadding_;
    std::shared_ptr<UIButton> button_;
    std::vector<Subscription> settingsChanges_;
};
