#pragma once

#include "ContactSheets/ContactSheet.h"
#include "Support/Driver.h"

// Presses Tab until the focus has been on every control of the current screen.
class TabRound
{
public:
    explicit TabRound(Driver &driver);

    // What a user without a pointer stumbles over.
    const QStringList &faults() const { return faults_; }
    // The screen with the ring around a few of its controls.
    const std::vector<QImage> &pictures() const { return pictures_; }

private:
    struct Step
    {
        std::shared_ptr<UIView> control;
        QString name;
        QRectF frame;
        QRectF place; // in its list, which may show a row in another view the next time
    };

    void findTappableViews();
    // Until it returns to a control.
    void go(bool back);
    void check(const Step &step);
    void checkOrder(const Step &before, const Step &step);
    void add(const QString &fault);

    Driver &driver_;
    std::vector<std::shared_ptr<UIView>> tappable_;
    std::vector<Step> steps_;
    QStringList faults_;
    std::vector<QImage> pictures_;
};
