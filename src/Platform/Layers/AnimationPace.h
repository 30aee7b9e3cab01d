#pragma once

#include <QVariant>

#include <memory>
#include <string>
#include <vector>

class CALayer;

// A time of their own for the movements that begin while it is in use. It stands still, as under a finger, until it is
// told to run on or back.
class AnimationPace
{
public:
    AnimationPace();
    ~AnimationPace();

    // Movements that begin in this scope follow the pace.
    class Use
    {
    public:
        explicit Use(std::shared_ptr<AnimationPace> pace);
        ~Use();
        Use(const Use &) = delete;

    private:
        std::shared_ptr<AnimationPace> outer_;
    };
    static const std::shared_ptr<AnimationPace> &current();

    double now() const;
    bool isPaused() const { return speed_ == 0; }
    void pauseAt(double time);
    // 1 is the speed of the clock, -1 runs back as fast.
    void run(double speed);

    // Puts back whatever was changed by movements, and ends those as unfinished.
    void undo();

private:
    friend class CALayer;

    struct Change;
    void remember(CALayer &layer, std::string_view key, QVariant value);

    std::vector<Change> changes_;
    double time_ = 0, since_ = 0;
    double speed_ = 0;
};
