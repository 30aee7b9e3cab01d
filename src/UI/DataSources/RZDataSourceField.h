/*
 * Describes a form row by callbacks, so that a form can be put together without a class for each
 * row. Callers dequeue a cell first and then pass it to configure, as neither method calls the
 * other. The constructor used decides whether a field is a row or a section, and the two don't
 * mix.
 */
#pragma once

#include "Platform/Foundation/IndexPath.h"
#include "Platform/Foundation/Object.h"

#include <vector>

class UITableView;
class UITableViewCell;

// A form row defined by four callbacks, or a section of such rows.
class RZDataSourceField : public Object
{
public:
    using Dequeue = std::function<std::shared_ptr<UITableViewCell>(UITableView &, const IndexPath &)>;
    using Configure = std::function<void(UITableView &, UITableViewCell &, const IndexPath &)>;
    using Height = std::function<double(UITableView &, const IndexPath &)>;
    using Select = std::function<void(UITableView &, const IndexPath &)>;
    using Fields = std::vector<std::shared_ptr<RZDataSourceField>>;

    explicit RZDataSourceField(Dequeue dequeue, Configure configure = {}, Height height = {}, Select select = {});
    explicit RZDataSourceField(const QString &reuseIdentifier, Configure configure = {}, Height height = {},
                               Select select = {});
    explicit RZDataSourceField(Fields fields);

    std::shared_ptr<UITableViewCell> dequeue(UITableView &table, const IndexPath &path) const;
    void configure(UITableView &table, UITableViewCell &cell, const IndexPath &path) const;
    double height(UITableView &table, const IndexPath &path) const;
    void select(UITableView &table, const IndexPath &path) const;

    // 0 for a field built as a row, since only the constructor that takes Fields fills the list.
    int numberOfFields() const { return int(fields_.size()); }

    // The row's model object.
    const std::shared_ptr<Object> &userInfo() const { return userInfo_; }
    void setUserInfo(std::shared_ptr<Object> userInfo) { userInfo_ = std::move(userInfo); }

private:
    // The callbacks and child fields are fixed at construction; only the user info can change
    // afterwards.
    const Dequeue dequeue_;
    const Configure configure_;
    const Height height_;
    const Select select_;
    const Fields fields_;
    // Null until set. Shared, so the field keeps its model object alive.
    std::shared_ptr<Object> userInfo_;
};
