#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class AnimationPace;
class CAAnimation;
class CALayer;
class QVariant;

// The animations of one layer.
class LayerAnimations
{
public:
    explicit LayerAnimations(CALayer &layer);
    LayerAnimations(LayerAnimations &&other) noexcept;
    ~LayerAnimations();

    bool isEmpty() const { return running_.empty(); }
    const CAAnimation *find(const std::string &key) const;
    // The layer's fields that are animated.
    std::vector<std::string> keys() const;

    // Replaces an animation with the same key.
    void add(const CAAnimation &animation, const std::string &key);
    // Moves a field from its previous value to the current one, as the current transaction says.
    void addMove(std::string_view key, const QVariant &before);
    void remove(const std::string &key);
    void removeAll();
    void removeThoseOf(const AnimationPace &pace);

    // Writes the values of that time into the layer's fields.
    void apply(double now) const;
    // Ends what is over. Returns false if no animation is left.
    bool step(double now);

private:
    struct Running;

    CALayer &layer_;
    std::vector<std::shared_ptr<Running>> running_;
};
