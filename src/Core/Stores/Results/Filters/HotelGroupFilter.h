#pragma once

#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

// Keeps properties that have any of the selected choices, or all of them. Without a selection it keeps all.
class HotelGroupFilter : public HotelLocalFilter
{
public:
    struct Choice
    {
        qint64 id = 0;
        QString title;
    };

    const Fields &fields() const override;
    bool isFiltering() const override { return !selection_.empty(); }
    bool hotelIsRelevant(const Hotel &hotel) const override;
    void reset() override { select({}); }
    // The IDs of the selected choices.
    QVariant serialized() const override { return QVariantList(selection_.begin(), selection_.end()); }
    void restore(const QVariant &serialized) override { select(restoredIDs(serialized)); }

    // The group's name. A single choice may have the same one.
    virtual QString title() const = 0;
    // In the order in which they are shown. None hides the group.
    virtual std::vector<Choice> choices(const std::vector<std::shared_ptr<Hotel>> &found) const = 0;
    // Also understood without the group's name.
    virtual QString titleOf(qint64 choice) const = 0;
    virtual bool hotelHasChoice(const Hotel &hotel, qint64 choice) const = 0;
    // Not only any of them: each further choice narrows the result.
    virtual bool needsAllChoices() const { return false; }

    // What the choice asks of a room and its conditions. The price is then that of such a room.
    virtual OfferTerms termsFor(qint64) const { return {}; }
    OfferTerms wantedTerms() const;

    const std::set<qint64> &selection() const { return selection_; }
    bool isSelected(qint64 choice) const { return selection_.contains(choice); }
    void toggleObject(qint64 choice);

protected:
    std::vector<Choice> withTitles(const std::vector<qint64> &choices) const;

private:
    void select(const std::set<qint64> &selection) { change("selection", selection_, selection); }

    std::set<qint64> selection_;
};
